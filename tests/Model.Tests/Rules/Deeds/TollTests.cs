using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Crew;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Deeds;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Deeds;

/// <summary>What is lost is told with its amount; what loses nothing doesn't ask.</summary>
public sealed class TollTests
{
    private const int Design = 1, Lesson = 2;

    private readonly TestWorld world = new();

    public TollTests() => world
        .With(Design, new CharacterDesign { CharacterDesignId = Design, Rarity = Rarity.Hero, TrainingCapacity = 80 })
        .With(Lesson, new TrainingDesign { TrainingDesignId = Lesson, HpChance = 8 });

    [Theory]
    [InlineData(ItemSubType.InstantXP, 500, 500, Rarity.Common, null)]
    [InlineData(ItemSubType.InstantXP, 210_000, 500, Rarity.Common, "209,500 of 210,000")]
    [InlineData(ItemSubType.InstantXP, 500, 500, Rarity.Legendary, "")]
    [InlineData(ItemSubType.InstantTraining, Lesson, 8, Rarity.Common, null)]
    [InlineData(ItemSubType.InstantTraining, Lesson, 1, Rarity.Common, "room for 1 more point of training. This can teach up to 8")]
    [InlineData(ItemSubType.ReducePrestige, 43_200, 43_200, Rarity.Common, null)]
    [InlineData(ItemSubType.ReducePrestige, 43_200, 1200, Rarity.Common, "42000s of it would be lost")]
    public void Whoever_wastes_a_thing_on_somebody_is_told_how_much(ItemSubType kind, int brings, int left, Rarity rarity, string? told)
    {
        OvMainCharacter member = new() { CharacterDesignId = Design };
        ItemDesign design = new() { ItemSubType = kind, Rarity = rarity };
        switch (kind)
        {
            case ItemSubType.InstantXP:
                design.ModuleArgument = brings;
                member.Xp = CrewLevels.ExperienceLeft(member) - left;
                break;
            case ItemSubType.InstantTraining:
                design.TrainingDesignId = brings;
                member.HpImprovement = member.TotalTrainingCapacity - left;
                break;
            default:
                design.EnhancementValue = brings;
                member.AvailableDate = world.Now.AddSeconds(left);
                break;
        }
        Toll toll = ItemTolls.UseOn(member, design);
        Assert.Equal(told != null, toll.Asks);
        Assert.Contains(told ?? "", toll.Below("Use it?"));
        Assert.Equal(told?.Length > 0, toll.Wasted != null);
    }
}
