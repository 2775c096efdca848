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
