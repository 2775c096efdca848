/*
 * Holds the rows of the theme pass, each of them a pass level that ThemeActivityDesignID
 * identifies.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>The pass of the theme activity.</summary>
public sealed class ThemeActivityData : ActivityTable<ThemeActivity>;

public sealed class ThemeActivity : ActivityPassLevel
{
    public string? ThemeActivityDesignID { get; set; }
    public override string? Id => ThemeActivityDesignID;
}
