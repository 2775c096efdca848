/*
 * Declares the pass table and its rows.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>The pass of the seven days.</summary>
public sealed class NovicePassesData : ActivityTable<NovicePassesItem>;

/// <summary>
/// Id returns the row's own key, so code that knows only ActivityPassLevel can still identify it.
/// </summary>
public sealed class NovicePassesItem : ActivityPassLevel
{
    public string? Reg7BaoDianDesignID { get; set; }
    public override string? Id => Reg7BaoDianDesignID;
}
