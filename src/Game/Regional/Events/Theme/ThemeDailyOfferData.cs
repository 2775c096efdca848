using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>What everybody gets who buys something on a day of the theme activity.</summary>
public sealed class ThemeDailyOfferData : ActivityTable<ThemeDailyOfferDesign>;

public sealed class ThemeDailyOfferDesign : ActivityEntry
{
    public string? ThemeDailyGiftDesignID { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
}

public sealed class ThemeDailyOfferInfo : ActivityReply<ThemeDailyOfferInfoMsg>;

public sealed class ThemeDailyOfferInfoMsg
{
    public string? ServerTime { get; set; }

    /// <summary>"1" when it waits, "2" when the player has it.</summary>
    public string? state { get; set; }

    public ThemeUserInfo? Info { get; set; }
}
