/*
 * Describes the server's reply about the theme's tasks: the player's info, and entries with a
 * task's progress and state as text.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

public sealed class ThemeTaskInfo : ActivityReply<ThemeTaskInfoMsg>;

public sealed class ThemeTaskInfoMsg
{
    public string? ServerTime { get; set; }
    public ThemeUserInfo? Info { get; set; }
    /// <summary>
    /// Stays empty when the reply lacks it.
    /// </summary>
    public Dictionary<string, ThemeTaskInfoDesign> status { get; set; } = [];
}

public sealed class ThemeTaskInfoDesign
{
    public string? ThemeTaskDesignID { get; set; }
    public string? ProgressValue { get; set; }
    public string? state { get; set; }
}
