using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>The offers of each day.</summary>
public sealed class NoviceSpecialOfferPackData : ActivityTable<SpecialOfferPackDesign>;

public sealed class SpecialOfferPackDesign : ActivityEntry
{
    public string? Reg7SpecialOfferPackDesignID { get; set; }

    /// <summary>In ridudiv, or in money for one that is an offer of the store.</summary>
    public int Price { get; set; }

    public int day { get; set; }

    /// <summary>The offer of the store; 0 without one.</summary>
    public int PromotionId { get; set; }

    public int state { get; set; }
    public string? BackgroundSpriteId { get; set; }

    [JsonIgnore] public SpriteDesign? BackgroundSprite => SpriteOf(BackgroundSpriteId);
}
