using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Crew;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Rules.Crew;

public sealed class GymTests
{
    private readonly TrainingDesign lesson = new() { HpChance = 2, AttackChance = 2, StaminaChance = 1, MinimumGuarantee = 1 };

    /// <summary>The best values are learned first, and leave less room for the others.</summary>
    [Theory]
    [InlineData(100, "1-3 1-3 0-1")]
    [InlineData(4, "1-3 1-3 0-1")]
    [InlineData(2, "1-2 0-1 0-0")]
    [InlineData(1, "1-1 0-0 0-0")]
    public void Nobody_is_promised_more_than_there_is_room_for(int room, string gains) =>
        Assert.Equal(gains, string.Join(' ', new[] { TrainingStat.Hp, TrainingStat.Attack, TrainingStat.Stamina }
            .Select(stat => lesson.GainOf(stat, room)).Select(static gain => $"{gain.Least}-{gain.Most}")));

    /// <summary>A book can bring the experience for a level long before somebody rises to it.</summary>
    [Theory]
    [InlineData(39, 10, 2000, true)]
    [InlineData(40, 10, 2000, false)]
    [InlineData(40, 9, 2000, true)]
    [InlineData(39, 10, 0, false)]
    public void A_lesson_is_for_those_who_gain_something(int level, int learned, int experience, bool canLearn)
    {
        new TestWorld().With(1, new CharacterDesign { TrainingCapacity = 10 });
        lesson.XpChance = experience;
        int xp = CrewLevels.ExperienceFor(level, Rarity.Common);
        Assert.Equal(canLearn, new OvCharacter { CharacterDesignId = 1, Xp = xp, HpImprovement = learned }.CanLearn(lesson));
    }
}
