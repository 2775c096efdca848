using Orvane.Model.Designs.Crew;

namespace Orvane.Model.Records.Crew;

/// <summary>What a collection of crew grants its members in a battle.</summary>
public sealed class CollectionBonus
{
    /// <summary>How likely the collection's ability is, in percent.</summary>
    public int activationChance { get; set; }

    public double enhancementValue { get; set; }
    [Sync] public int usesRemaining { get; set; }
    public int cooldownTime { get; set; }

    public void Reset()
    {
        activationChance = 0;
        enhancementValue = 0;
        usesRemaining = 0;
        cooldownTime = 0;
    }

    /// <summary>What so many different members of a collection have together.</summary>
    public void InitializeCollection(CollectionDesign collection, int members)
    {
        int steps = Math.Min(members, collection.MaxCombo) - collection.MinCombo;
        activationChance = collection.BaseChance + Math.Max(0, steps * collection.StepChance);
        enhancementValue = collection.BaseEnhancementValue + Math.Max(0, steps * collection.StepEnhancementValue);
        usesRemaining = collection.BaseMaxUse + Math.Max(0, steps * collection.StepMaxUse);
        cooldownTime = collection.BaseCooldownTime + Math.Max(0, steps * collection.StepCooldownTime);
    }
}
