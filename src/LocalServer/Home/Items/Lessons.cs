using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Crew;

namespace Orvane.LocalServer;

/// <summary>What a whole training at once makes of somebody.</summary>
internal static class Lessons
{
    /// <summary>A training under way goes on as it was planned.</summary>
    public static void Teach(OvCharacter member, TrainingDesign lesson)
    {
        string plan = member.TrainingDataString;
        member.TrainingData = TrainingPlan.For(member, lesson);
        member.UpdateStatsWithTrainingData();
        member.TrainingDataString = plan;
        member.Xp += lesson.XpChance;
    }
}
