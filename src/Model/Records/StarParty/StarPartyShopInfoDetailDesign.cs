using System.Text.Json.Serialization;
using Orvane.Model.Records.Regional;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.StarParty;

/// <summary>What the party sells for ridudiv.</summary>
public sealed class StarPartyShopInfoDetailDesign : RewardRecord
{
    private Parsed<List<OvRequirementSet>> requirements = new("");

    public int StarPartyShopDesignId { get; set; }
    public string? Title { get; set; }
    public int BuyTimes { get; set; }

    /// <summary>Sold out when it was bought so often.</summary>
    public int LimitNum { get; set; }

    public int IconSpriteID { get; set; }
    public int RidudivPrice { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }

    /// <summary>The color of its frame.</summary>
    public string? PromotionType { get; set; }

    public string? RequirementString { get => requirements.Text; set => requirements.Text = value; }

    [JsonIgnore] public PROMOTIONTYPE promotionType => Enum.TryParse(PromotionType, out PROMOTIONTYPE type) ? type : PROMOTIONTYPE.None;
    [JsonIgnore] public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);
    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(AvailableFrom);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(AvailableTo);
}

public sealed class ShopBuyItemDesign : RegionalReply
{
    public int StarPartyShopDesignId { get; set; }
    public int BuyTimes { get; set; }
}
