using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

public static class GymRules
{
    /// <summary>Lessons tire, and it wears off by itself, an hour each hour.</summary>
    public static int Tiredness(this OvCharacter member, DateTime now) =>
        Math.Max(0, member.Fatigue - (int)(now - member.TrainingEndDate).TotalHours);

    /// <summary>The gym is good enough for the lesson, and the player's laboratory knows it.</summary>
    public static bool Teaches(this RoomDesign gym, TrainingDesign lesson, IReadOnlyList<OvResearch> researches) =>
        lesson.RequiredRoomLevel <= gym.Capacity && lesson.Rank == gym.ItemRank && researches.Fulfill(lesson.RequiredResearchDesignId);

    public static IEnumerable<OvResourceGroup> Price(TrainingDesign lesson) =>
        new OvResourceGroup[] { new(CurrencyType.Mineral, lesson.MineralCost), new(CurrencyType.Gas, lesson.GasCost) }
            .Where(static price => price.quantity > 0);

    /// <summary>Half of the price comes back for a lesson that somebody leaves.</summary>
    public static IEnumerable<OvResourceGroup> Refund(TrainingDesign lesson) =>
        Price(lesson).Select(static price => new OvResourceGroup(price.resourceType, price.quantity / 2));

    /// <summary>
    /// What a lesson adds to a value, at least and at most, for somebody who has room for so many points: what is learned first leaves less
    /// for the others.
    /// </summary>
    public static (int Least, int Most) GainOf(this TrainingDesign lesson, TrainingStat stat, int room)
    {
        int roomAtBest = room, roomAtWorst = room;
        foreach ((TrainingStat other, int chance) in lesson.Chances)
        {
            int sure = lesson.SureOf(chance);
            if (other == stat) return (Math.Min(sure, roomAtWorst), Math.Min(chance + sure, roomAtBest));
            roomAtBest = Math.Max(0, roomAtBest - sure);
            roomAtWorst = Math.Max(0, roomAtWorst - chance - sure);
        }
        return (0, 0);
    }
}
