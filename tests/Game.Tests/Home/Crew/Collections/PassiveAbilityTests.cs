using Orvane.Game.Home.Crew.Collections;
using static Orvane.Model.Shared.Enums.EnhancementType;

namespace Orvane.Game.Tests.Home.Crew.Collections;

public sealed class PassiveAbilityTests
{
    [Theory]
    [InlineData(Hp, 0, 5, "50% chance to increase HP by 5.")]
    [InlineData(Repair, 0, 0.1 + 0.05, "50% chance to increase RPR by 0.15.")]
    [InlineData(Cloak, 0, 100, "50% chance to become untargetable for 2.5 seconds.")]
    [InlineData(DamageReductionTimeSkill, 20, 60, "50% chance to apply a 20% damage reduction to self or friendly crew for 1.5 seconds.")]
    [InlineData(ReduceCrewStatusSkill, 2, 100, "50% chance to completely remove any poison status effects.")]
    [InlineData(SpawnModuleSkill, 999999, 1, "50% chance to spawn a Unknown Item in the current room if a slot is available.")]
    public void A_collection_says_what_it_does(EnhancementType type, int argument, double value, string text) =>
        Assert.StartsWith(text + "\n", Describe(new() { EnhancementType = type, Argument = argument }, new() { enhancementValue = value }));

    [Theory]
    [InlineData(StaminaRegenSkill, 1, 60, "Triggers on crew attack. Can only be activated once. Has a 1.5 seconds cooldown.")]
    [InlineData(StaminaRegenSkill, 3, 0, "Triggers on crew attack. Can only be activated 3 times.")]
    [InlineData(StaminaRegenSkill, 10000, 0, "Triggers on crew attack.")]
    [InlineData(ResurrectSkill, 10000, 0, "")]
    public void It_says_when_and_how_often(EnhancementType type, int uses, int cooldown, string text) => Assert.EndsWith("\n" + text,
        Describe(new() { EnhancementType = type, TriggerType = CollectionTriggerType.AttackCrew },
            new() { usesRemaining = uses, cooldownTime = cooldown }));

    private static string Describe(CollectionDesign collection, CollectionBonus bonus)
    {
        bonus.activationChance = 50;
        return Benches.Shipped().Ask(() => collection.GetPassiveAbilityDescription(bonus));
    }
}
