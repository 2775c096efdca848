/*
 * Describes a task of the theme activity and maps its fields to those of ActivityTask, so that the
 * shared task lists can show it. Numbers that come as text are converted at each read.
 */
using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

public sealed class ThemeTaskData : ActivityTable<ThemeTaskDesign>;

public sealed class ThemeTaskDesign : ActivityTask
{
    public string? ThemeTaskDesignID { get; set; }
    public override int Number => ThemeTaskDesignID.ToNumber();

    /// <summary>1 for a day, 7 for the whole activity.</summary>
    public int TaskType { get; set; }

    /// <summary>
    /// Both flags are derived from TaskType and so stay out of the JSON. A type other than 1 or 7
    /// sets neither.
    /// </summary>
    [JsonIgnore] public bool IsForDay => TaskType == 1;
    [JsonIgnore] public bool IsForWholeActivity => TaskType == 7;

    public string? RewardExp { get; set; }
    public string? RewardCoins { get; set; }
    public override int Coins => RewardCoins.ToNumber();
    public override int Points => RewardExp.ToNumber();
    public string? Name { get; set; }
}
