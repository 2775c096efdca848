using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Progress;

namespace Orvane.LocalServer;

/// <summary>What a training makes of somebody, point by point.</summary>
internal static class TrainingPlan
{
    /// <summary>
    /// What the member learns: of each value up to its chance, and of the best
    /// ones what is sure as well. Nobody learns more than there is room for. Half of it falls into place only at the end: whoever leaves
    /// before has half of the price back.
    /// </summary>
    public static List<Training> For(OvCharacter member, TrainingDesign lesson) =>
    [
        .. lesson.Chances.SelectMany(value =>
            Enumerable.Repeat(value.Stat,
                Random.Shared.Next(value.Chance + 1) + lesson.SureOf(value.Chance)))
            .Take(member.TrainingLeft)
            .Select(stat => new Training(stat, Math.Min(Random.Shared.Next(1, Math.Max(2, 2 * lesson.Duration)), lesson.Duration)))
            .OrderBy(static step => step.Seconds),
    ];

    /// <summary>A whole lesson at once, beside whatever they train.</summary>
    public static void Teach(OvCharacter member, TrainingDesign lesson)
    {
        List<Training> underway = member.TrainingData;
        member.TrainingData = For(member, lesson);
        member.UpdateStatsWithTrainingData();
        member.TrainingData = underway;
        member.Xp += lesson.XpChance;
    }

    /// <summary>A book that was read meanwhile may have left less room than there was at the beginning.</summary>
    public static List<Training> StepsUntil(OvCharacter member, DateTime time) =>
        [.. member.TrainingData.Where(step => member.TrainingStartDate.AddSeconds(step.Seconds) <= time).Take(member.TrainingLeft)];

    /// <summary>The member stops with what they have learned until then.</summary>
    public static void TakeSteps(OvCharacter member, DateTime time)
    {
        member.TrainingData = StepsUntil(member, time);
        member.UpdateStatsWithTrainingData();
        if (member.TrainingEndDate > time) member.TrainingEndDate = time;
        member.TrainingDesignId = 0;
        member.TrainingData = [];
    }
}
