/*
 * Describes the server's reply about the theme's shop: the player's info, and for each entry a
 * ware's id with its count.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

public sealed class ThemeShopInfo : ActivityReply<ThemeShopInfoMsg>;

public sealed class ThemeShopInfoMsg
{
    public string? ServerTime { get; set; }
    public ThemeUserInfo? Info { get; set; }
    /// <summary>
    /// Stays empty when the reply lacks it.
    /// </summary>
    public Dictionary<string, ThemeShopInfoDesign> rewarded { get; set; } = [];
}

public sealed class ThemeShopInfoDesign
{
    public string? ThemeShopDesignID { get; set; }

    /// <summary>How many the player can still buy.</summary>
    public string? LimitNum { get; set; }
}
