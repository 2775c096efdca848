/*
 * Describes one good of the league's shop, under the wire name StoreItem. Its requirements and
 * rewards come in as text: the string properties hand that text to a Parsed holder, and
 * RequirementSets and Rewards ask the same holder for the objects, naming the parser to use.
 */
using System.Text.Json.Serialization;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.League.Shop;

[Wire("StoreItem")]
public sealed class ChinaLeagueShopInfoDesign : OvObject
{
    private Parsed<OvResourceGroup[]> rewards = new("");
    private Parsed<List<OvRequirementSet>> requirements = new("");

    [Wire] public int StoreItemId { get; set; }

    /// <summary>How many are left for the player.</summary>
    [Wire] public int Stock { get; set; }

    [Wire] public int TabType { get; set; }
    [Wire] public int Price { get; set; }

    /// <summary>The price before a discount; 0 without one.</summary>
    [Wire] public int OriginalPrice { get; set; }

    [Wire] public int SortIndex { get; set; }

    /// <summary>The item that pays for it.</summary>
    [Wire] public int CurrentyItemDesignId { get; set; }

    [Wire] public int ImageSpriteId { get; set; }
    [Wire] public int LogoSpriteId { get; set; }
    [Wire] public string? Name { get; set; }
    [Wire] public string? RequirementString { get => requirements.Text; set => requirements.Text = value; }

    /// <summary>The color of its frame.</summary>
    [Wire] public string? PromotionType { get; set; }

    [Wire] public string? RewardString { get => rewards.Text; set => rewards.Text = value; }

    /// <summary>
    /// A null text, or one that names no member, gives None. The match is case-sensitive, but a
    /// number written as text is accepted even if no member has it.
    /// </summary>
    [JsonIgnore] public PROMOTIONTYPE promotionType => Enum.TryParse(PromotionType, out PROMOTIONTYPE type) ? type : PROMOTIONTYPE.None;
    public List<OvRequirementSet> RequirementSets => requirements.Get(OvRequirementSet.ParseRequirementSets);
    public OvResourceGroup[] Rewards => rewards.Get(OvResourceGroup.ParseAll);
}
