using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Items;

public sealed partial class ItemDesign
{
    private Parsed<OvResourceGroup[]> manufactureCost = new("");
    private Link<ItemDesign> parent;
    private int level;

    public ItemDesign? ParentDesign => parent.Get(ParentItemDesignId);

    /// <summary>The step along the upgrades, from 1.</summary>
    public int Level => level == 0 ? level = Chains.From(this, step => step.ParentDesign).Count() : level;

    /// <summary>For one item.</summary>
    public OvResourceGroup[] ManufactureCost => manufactureCost.Get(text => OvResourceGroup.ParseRewardStrings(text));

    public bool IsConsumable => Has(ItemDesignFlagType.Consumable);
    public bool IsXPBook => ItemSubType == ItemSubType.InstantXP;

    /// <summary>A module that a battle has worn out.</summary>
    public bool IsDestroyed => Has(ItemDesignFlagType.UsedItem);

    /// <summary>The player's research that opens the item; none while it hasn't begun.</summary>
    public OvResearch? RequiredOvResearch => Lookups.Current.ListOf<OvResearch>().Of(RequiredResearchDesignId);

    public bool IsResearched => RequiredResearchDesignId == 0 || RequiredOvResearch?.ResearchState == ResearchState.Completed;

    private bool Has(ItemDesignFlagType flag) => (Flags & (int)flag) != 0;
}
