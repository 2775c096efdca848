using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>What the theme activity sells for ridudiv, a few to each player.</summary>
public sealed class ThemeLimitedGiftData : ActivityTable<ThemeGiftItem>;

public sealed class ThemeGiftItem : ActivityWare
{
    public string? ThemeLimitedGiftDesignID { get; set; }
    public string? RewardCoin { get; set; }
    public string? LimitNum { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
    public string? RidudivPrice { get; set; }

    /// <summary>How many the player can still buy.</summary>
    [JsonIgnore] public string Remain { get; set; } = "0";
}
