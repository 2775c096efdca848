using Orvane.Model.Records.Items;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Crew;

/// <summary>What a member wears, and what can be used on it.</summary>
public partial class OvCharacter
{
    /// <summary>Changes with the member and its equipment, so that views see it. Only members who have arrived show theirs.</summary>
    public int Outfit
    {
        get
        {
            HashCode outfit = new();
            outfit.Add(CharacterDesignId);
            foreach (OvItem item in EquippedItems)
                outfit.Add((IsAvailable, item.ItemId, item.ItemDesignId, item.BonusEnhancementType, item.BonusEnhancementValue));
            return outfit.ToHashCode();
        }
    }

    public bool IsWearingItem(int itemId) => EquippedItems.Exists(item => item.ItemId == itemId);
    public OvItem? GetItemByItemId(int itemId) => Array.Find(Items, item => item.ItemId == itemId);
    public OvItem? GetFirstEquippedItemOfItemSubType(ItemSubType type) => EquippedItems.Find(item => item.ItemDesign?.ItemSubType == type);

    /// <summary>What they wear once they have put this on: one thing of a kind.</summary>
    public List<OvItem> GearWith(OvItem item) =>
        [.. EquippedItems.Where(worn => worn.ItemDesign?.ItemSubType != item.ItemDesign?.ItemSubType), item];

    /// <summary>What all of the equipment adds to an ability.</summary>
    public double GetItemEnhancementValue(EnhancementType type)
    {
        double sum = 0;
        foreach (OvItem item in EquippedItems)
        {
            if (item.ItemDesign is not { } design) continue;
            if (design.EnhancementType == type) sum += design.EnhancementValue;
            if (item.BonusEnhancementType == type) sum += item.BonusEnhancementValue;
        }
        return sum;
    }

    public bool CanConsumeItem(OvItem item)
    {
        if (item.ItemDesign is not { IsConsumable: true } design || (design.IsXPBook && Level >= CrewLevels.Highest)) return false;
        if (design.ItemSubType == ItemSubType.ReducePrestige) return !IsAvailable;
        return IsAvailable && design.ItemSubType switch
        {
            ItemSubType.InstantTraining => TrainingLeft > 0,
            ItemSubType.ReduceFatigue => this.Tiredness(Lookups.Current.CurrentTime) > 0,
            ItemSubType.ResetTraining => TrainingUsed > 0,
            _ => true,
        };
    }
}
