/*
 * Describes the server's reply about the theme's packs: the player's info, and entries that pair a
 * pack's id with the number that remains.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

public sealed class ThemeLimitedGiftInfo : ActivityReply<ThemeLimitedGiftInfoMsg>;

public sealed class ThemeLimitedGiftInfoMsg
{
    public string? ServerTime { get; set; }
    public ThemeUserInfo? Info { get; set; }
    /// <summary>
    /// Stays empty when the reply lacks it.
    /// </summary>
    public Dictionary<string, ThemeLimitedGiftInfoDesign> rewarded { get; set; } = [];
}

public sealed class ThemeLimitedGiftInfoDesign
{
    public string? ThemeLimitedGiftDesignID { get; set; }
    public string? Remain { get; set; }
}
