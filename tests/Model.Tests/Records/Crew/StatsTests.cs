/*
 * Checks how a crew member's abilities come from the design, the level, training, equipment and
 * temporary gains. Design registers design 9 in the TestWorld, which the members then refer to by
 * id, so it has to run before their stats are read. The later tests change one influence at a
 * time: equipment, a design with a single level, a late arrival in battle, and items that may or
 * may not be used.
 */
using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Records.Crew;

public sealed class StatsTests
{
    private readonly TestWorld world = new();

    /// <summary>
    /// Progress is (level - 1) / (40 - 1), squared for EaseIn and its square root for EaseOut.
    /// Linear at level 10: 1 + 9 * 9/39 = 3.08, plus 10 percent training = 3.38, shown as 3.4. Hp
    /// has no training here and comes out whole. The special ability is 0 at levels 1 and 9 and
    /// counts at 10. Level 0 and int.MinValue read as level 1; subtracting 1 from the latter first
    /// would overflow.
    /// </summary>
    [Theory]
    [InlineData(ProgressionType.Linear, 1, 1.1, 5, 0)]
    [InlineData(ProgressionType.Linear, 9, 3.1, 8, 0)]
    [InlineData(ProgressionType.Linear, 10, 3.4, 8, 5.9)]
    [InlineData(ProgressionType.Linear, 40, 11, 20, 22)]
    [InlineData(ProgressionType.EaseIn, 10, 1.6, 6, 2.2)]
    [InlineData(ProgressionType.EaseOut, 10, 5.9, 12, 11.1)]
    [InlineData(ProgressionType.EaseOut, 40, 11, 20, 22)]
    [InlineData(ProgressionType.EaseOut, 0, 1.1, 5, 0)]
    [InlineData(ProgressionType.EaseIn, int.MinValue, 1.1, 5, 0)]
    public void Abilities_grow_along_the_designs_curve(ProgressionType curve, int level, double attack, double hp, double ability)
    {
        Design(curve, 40);
        OvCharacter member = new() { CharacterDesignId = 9, Level = level, AttackImprovement = 10, AbilityImprovement = 10 };
        Assert.Equal((attack, hp, ability), (member.currentStats.ATK, member.currentStats.HP, member.currentStats.ABL));
        // Attack gives the same value in hundredths, as a whole number: 3.4 becomes 340.
        Assert.Equal((int)Math.Round(attack * 100), member.Attack);
    }

    [Fact]
    public void Equipment_counts_in_full_at_every_level()
    {
        Design(ProgressionType.Linear, 40);
        world.With(3, new ItemDesign { EnhancementType = EnhancementType.Attack, EnhancementValue = 2 });
        // The attack is 1 from the design at level 1, 2 from item 3, 0.5 from its bonus and 1
        // gained for a time: 4.5. Item 4 has no design in the world and adds nothing. The copy
        // loses the gain of 1.
        OvCharacter member = new()
        {
            CharacterDesignId = 9, Level = 1,
            EquippedItems = [new() { ItemDesignId = 3, BonusEnhancementType = EnhancementType.Attack, BonusEnhancementValue = 0.5 },
                new() { ItemDesignId = 4 }],
        };
        member.GainTempStats(EnhancementType.Attack, 1);

        Assert.Equal(4.5, member.currentStats.ATK);
        Assert.Equal(3.5, member.DeepCopy().currentStats.ATK); // gains belong to the battle
    }

    [Fact]
    public void Androids_without_levels_are_at_their_best()
    {
        // With a top level of 1, (level - 1) / (top - 1) would be 0/0, so the final value of 10 is
        // expected and not the first.
        Design(ProgressionType.Linear, 1);
        Assert.Equal(10, new OvCharacter { CharacterDesignId = 9, Level = 1 }.currentStats.ATK);
    }

    [Fact]
    public void Crew_who_have_not_arrived_yet_can_hardly_fight()
    {
        Design(ProgressionType.Linear, 40);
        // At level 40 the design alone would give 20 hp and a fire resistance of 7. Arriving an
        // hour from now reduces these to 3 and 0, and moving the clock past the arrival doesn't
        // lift the restriction.
        OvBattleCharacter member = new() { CharacterDesignId = 9, Level = 40, AvailableDate = world.Now.AddHours(1), Hp = 0 };
        Assert.Equal((3.0, 0), (member.currentStats.HP, member.FireResistance));
        world.Now = world.Now.AddDays(1);
        Assert.False(member.IsAvailable); // nobody turns up while one fights
    }

    [Theory]
    [InlineData(ItemSubType.ReduceFatigue, 4.9, true)]
    [InlineData(ItemSubType.ReduceFatigue, 5, false)]
    [InlineData(ItemSubType.ResetTraining, 5, false)]
    [InlineData(ItemSubType.InstantTraining, 5, false)]
    [InlineData(ItemSubType.ReducePrestige, 5, false)]
    [InlineData(ItemSubType.Revive, 5, true)]
    public void Only_what_would_help_can_be_used(ItemSubType kind, double hoursSinceTraining, bool works)
    {
        world.With(3, new ItemDesign { ItemSubType = kind, Flags = (int)ItemDesignFlagType.Consumable });
        // Fatigue wears off with the hours since training: of 5, a little is left after 4.9 hours
        // and nothing after 5, so the remedy is refused. No training is running either, which
        // leaves nothing to reset or finish.
        OvCharacter member = new() { Fatigue = 5, TrainingEndDate = world.Now.AddHours(-hoursSinceTraining) };
        Assert.Equal(works, member.CanConsumeItem(new OvItem { ItemDesignId = 3 }));
    }

    /// <summary>
    /// First and final values are far enough apart for the curves to give different results at
    /// level 10.
    /// </summary>
    private void Design(ProgressionType curve, int top) => world.With(9, new CharacterDesign
    {
        CharacterDesignId = 9, ProgressionType = curve, MaxCharacterLevel = top, Rarity = Rarity.Unique, FireResistance = 7,
        Attack = 1, FinalAttack = 10, Hp = 5, FinalHp = 20, SpecialAbilityArgument = 1, SpecialAbilityFinalArgument = 20,
    });
}
