using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>What the theme activity sells for its own coins.</summary>
public sealed class ThemeShopData : ActivityTable<ThemeShopDesign>;

public sealed class ThemeShopDesign : ActivityWare
{
    public string? ThemeShopDesignID { get; set; }
    public string? LimitNum { get; set; }
    public string? CoinPrice { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }

    /// <summary>How many the player can still buy.</summary>
    [JsonIgnore] public string Remain { get; set; } = "0";

    [JsonIgnore] public bool HasStarted => ActivityDate.Parse(AvailableFrom) < My.Now;
    [JsonIgnore] public bool HasExpired => ActivityDate.Parse(AvailableTo) < My.Now;
}
