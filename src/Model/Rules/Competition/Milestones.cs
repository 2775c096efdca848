using Orvane.Model.Designs.Crew;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Competition;

/// <summary>How far somebody is with a long-term goal, by what they own and have done.</summary>
public static class Milestones
{
    /// <summary>Whoever has been shown around has reached it.</summary>
    public const int Tour = 7;

    private const int JoinsFleet = 16, FirstTank = 22, GasRooms = 24, LargeGasRooms = 25, FirstDrill = 26, WholePercentage = 100;

    public static int ReachedNow(this AchievementDesign goal)
    {
        Lookups game = Lookups.Current;
        if (game.CurrentUser is not { } user || game.PlayerShip is not { } ship) return 0;
        return goal.AchievementType switch
        {
            AchievementType.Mining => Highest(ship, RoomType.Storage, ItemType.Mineral),
            AchievementType.Architect => ship.ShipDesign?.ShipLevel ?? 0,
            AchievementType.Crew => ship.TotalOwnedCrewOnShip,
            AchievementType.Offence => user.PVPAttackWins,
            AchievementType.Defence => user.PVPDefenceWins,
            AchievementType.Alliance => goal.AchievementDesignId == JoinsFleet ? Math.Min(user.AllianceId, 1) : user.CrewDonated,
            AchievementType.League => user.Trophy,
            AchievementType.Economy => goal.AchievementDesignId switch
            {
                LargeGasRooms => Rooms(ship, RoomType.Gas, ItemType.Gas).Count(static room => room.Level >= 2),
                GasRooms => Rooms(ship, RoomType.Gas, ItemType.Gas).Count(),
                _ when goal.RootAchievementDesignId == FirstTank => Rooms(ship, RoomType.Storage, ItemType.Gas).Count(),
                _ => 0,
            },
            AchievementType.Driller =>
                goal.AchievementDesignId == FirstDrill
                    ? Rooms(ship, RoomType.Mineral, ItemType.Mineral).Count() : Highest(ship, RoomType.Mineral, ItemType.Mineral),
            AchievementType.Admiral => user.UnlockedCharacterDesignIds.Count,
            AchievementType.Challenge =>
                game.ListOf<ChallengeDesign>().Any(challenge => challenge.RootAchievementDesignId == goal.AchievementDesignId
                && challenge.ChallengeType is ChallengeType.AI or ChallengeType.ShipChallenge
                && user.HasWon(challenge)) ? 1 : 0,
            AchievementType.Rank => user.UserRanking,
            AchievementType.Event =>
                goal.AchievementDesignId == Tour && user.TutorialStatus >= (int)TutorialStep.TapCrewButton ? goal.AchievementGoal : 0,
            AchievementType.SupplyDonation => user.AllianceSupplyDonation,
            AchievementType.Research =>
                game.ListOf<OvResearch>().Count(static research => research.ResearchState == ResearchState.Completed),
            AchievementType.Collection => Collected(ship, goal),
            AchievementType.AI => Highest(ship, RoomType.Command, ItemType.None),
            AchievementType.Explorer =>
                game.ListOf<OvUserStarSystem>().Count(static system => system.ExplorationPercentage >= WholePercentage),
            _ => 0,
        };
    }

    public static bool IsReached(this OvAchievement own) => own.ProgressValue >= own.AchievementDesign?.AchievementGoal;

    /// <summary>The reward waits for the player.</summary>
    public static bool CanCollect(this OvAchievement own) => !own.Collected && own.IsReached();

    /// <summary>
    /// How much has to be reached. The goal of a collection names it;
    /// what counts are as many of its members as strengthen each other.
    /// </summary>
    public static int Whole(this AchievementDesign goal) =>
        goal.AchievementType == AchievementType.Collection
        && Lookups.Current.Find<CollectionDesign>(goal.AchievementGoal) is { MaxCombo: > 0 } collection
            ? collection.MaxCombo : goal.AchievementGoal;

    /// <summary>With enough of its members in the ship's rooms, the collection's own number is reached.</summary>
    private static int Collected(OvShip ship, AchievementDesign goal)
    {
        int aboard = CrewCollections.Of(ship.Characters.Where(static member => member.RoomId != 0), ship.OriginalRaceId)
            .GetValueOrDefault(goal.AchievementGoal)?.Count ?? 0;
        return aboard >= goal.Whole() ? goal.AchievementGoal : Math.Min(aboard, goal.AchievementGoal - 1);
    }

    private static IEnumerable<OvRoom> Rooms(OvShip ship, RoomType type, ItemType makes) =>
        ship.Rooms.Where(room => room.RoomDesign is { } design && design.RoomType == type && design.ManufactureType == makes);

    private static int Highest(OvShip ship, RoomType type, ItemType makes) =>
        Rooms(ship, type, makes).Select(static room => room.Level).Append(0).Max();
}
