using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Missions;

/// <summary>When a mission may be played.</summary>
public static class MissionOffers
{
    /// <summary>The mission with which every captain begins.</summary>
    public const int BootCamp = 1;

    /// <summary>
    /// Whether it is there for somebody now, whatever ship they have: in
    /// its days, after the one that it follows, and not done for good.
    /// </summary>
    public static bool IsOpen(MissionDesign mission, OvUser user, DateTime now) =>
        !(mission.IsSinglePlay && (user.CompletedMissionDesignIds.Contains(mission.MissionDesignId)
            || mission.MissionEvents.Exists(step => user.CompletedMissionEventIds.Contains(step.MissionEventId))))
        && (mission.RequiredMissionDesignId == 0 || user.CompletedMissionDesignIds.Contains(mission.RequiredMissionDesignId))
        && mission.AvailableFrom < now && now < mission.AvailableTo;

    /// <summary>Whether it begins only where it is told. All others can be begun from home as well.</summary>
    public static bool IsBoundToStar(MissionDesign mission) => mission.HasFlag(MissionDesignFlag.GalaxyExclusive);

    /// <summary>The ship lies at the star where it is told. The first mission of all is told everywhere.</summary>
    public static bool IsThere(MissionDesign mission, OvShip ship) =>
        ship.Berth is { } star && (star == mission.StarSystemId || mission.MissionDesignId == BootCamp);

    /// <summary>The player knows its star well enough.</summary>
    public static bool IsExplored(MissionDesign mission) =>
        Exploration.PercentageOf(mission.StarSystemId) >= mission.ExplorationPercentage;

    /// <summary>Some missions can be tried only so often a day.</summary>
    public static bool HasAttempt(MissionDesign mission, OvUser user) => mission.MaxAttemptsPerDay < 1
        || user.DailyMissionsAttempted.GetValueOrDefault(mission.MissionDesignId) < mission.MaxAttemptsPerDay;

    /// <summary>Today's only try, or the last of them: somebody who was turned away doesn't come back either.</summary>
    public static bool IsLastAttempt(MissionDesign mission, OvUser user) => mission.MissionType == MissionDesignType.Surprise
        || user.DailyMissionsAttempted.GetValueOrDefault(mission.MissionDesignId) == mission.MaxAttemptsPerDay - 1;

    public static bool Fits(MissionDesign mission, int shipLevel) => mission.MinShipLevel <= shipLevel && shipLevel <= mission.MaxShipLevel;
}
