using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.League.Data;

/// <summary>The league's shop, and what the player has to pay with.</summary>
public sealed class ChinaLeagueShopInfo : RegionalReply
{
    public ChinaLeagueShopInfoDesign[] StoreItemList { get; set; } = [];
    public ChinaLeagueShopCurrencyItemDesign[] CurrencyItemList { get; set; } = [];
}

public sealed class ChinaLeagueShopInfoDesign : RewardRecord
{
    public int StoreItemId { get; set; }
    public int Stock { get; set; }
    public int TabType { get; set; }
    public int Price { get; set; }
    public int OriginalPrice { get; set; }
    public int SortIndex { get; set; }

    /// <summary>The item that pays for it.</summary>
    public int CurrentyItemDesignId { get; set; }

    public int ImageSpriteId { get; set; }
    public int LogoSpriteId { get; set; }
    public string? Name { get; set; }
    public string? RequirementString { get; set; }

    /// <summary>The colour of its frame.</summary>
    public string? PromotionType { get; set; }

    [JsonIgnore] public PROMOTIONTYPE promotionType => Enum.TryParse(PromotionType, out PROMOTIONTYPE type) ? type : PROMOTIONTYPE.None;
}

public sealed class ChinaLeagueShopCurrencyItemDesign
{
    public int ItemDesignId { get; set; }
    public int Quantity { get; set; }
}
