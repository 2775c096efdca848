using Orvane.Model.Designs.Research;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Progress;

namespace Orvane.Model.Rules.Crew;

public static class GymRules
{
    /// <summary>The gym is good enough for the lesson, and the player's laboratory knows it.</summary>
    public static bool Teaches(this RoomDesign gym, TrainingDesign lesson, IReadOnlyList<OvResearch> researches) =>
        lesson.RequiredRoomLevel <= gym.Capacity && lesson.Rank == gym.ItemRank && researches.Fulfil(lesson.RequiredResearchDesignId);
}
