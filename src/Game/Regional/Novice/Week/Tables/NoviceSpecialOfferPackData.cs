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

public sealed class NoviceSpecialOfferPackInfo : ActivityReply<NoviceSpecialOfferPackMessage>;

public sealed class NoviceSpecialOfferPackMessage
{
    public string? ServerTime { get; set; }
    public SpecialOfferPack[] rewarded { get; set; } = [];
}

public sealed class SpecialOfferPack
{
    public int Reg7SpecialOfferPackDesignID { get; set; }

    /// <summary>1 while it can be bought, 3 when the player has it.</summary>
    public int state { get; set; }
}
