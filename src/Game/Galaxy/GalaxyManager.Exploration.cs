using Orvane.Game.Adventure;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Galaxy;

/// <summary>What the player has explored, and which missions that opens.</summary>
public sealed partial class GalaxyManager
{
    private const int MissionPinSpriteId = 14864;

    private int fakeMarkerCount = 1;

    public Dictionary<int, OvUserStarSystem> systemExplorationDict { get; } = [];

    public List<OvUserStarSystem> GetAllUserStarSystems() => [.. systemExplorationDict.Values];
    public OvUserStarSystem? GetUserStarSystemByStarSystemId(int id) => systemExplorationDict.GetValueOrDefault(id);

    /// <summary>From 0 to 100. It grows while the player's ship stays at the system.</summary>
    public double GetStarSystemExploredPercentage(int starSystemId)
    {
        OvUserStarSystem? known = GetUserStarSystemByStarSystemId(starSystemId);
        return Exploration.Percentage(known, known?.StarSystemDesign?.ExplorationDuration ?? 0, My.Ship, My.Now);
    }

    /// <summary>In seconds; below 0 once all of it is known.</summary>
    public double GetStarSystemExplorationTimeRemaining(int starSystemId)
    {
        OvUserStarSystem? known = GetUserStarSystemByStarSystemId(starSystemId);
        return Exploration.Remaining(known, known?.StarSystemDesign?.ExplorationDuration ?? 0, My.Ship, My.Now);
    }

    /// <summary>The missions within reach, the nearest first. A limit of 0 lets all through.</summary>
    public List<MissionDesign> GetAllValidMissionsSortedByDistance(int missionLimit)
    {
        int here = My.Ship.NearestStarSystemId;
        IEnumerable<MissionDesign> missions = MissionManager.Instance.GetAllValidMissions()
            .Select(mission =>
                (Mission: mission,
                    Seconds: mission.MissionDesignId == MissionOffers.BootCamp ? 0
                        : IsKnown(mission) ? GetTravelTimeFromToStarSystem(here, mission.StarSystemId) : -1))
            .Where(static entry => entry.Seconds >= 0)
            .OrderByDescending(static entry => entry.Mission.MissionDesignId == MissionOffers.BootCamp)
            .ThenByDescending(entry => entry.Mission.StarSystemId == here)
            .ThenBy(static entry => entry.Mission.IsLocked).ThenByDescending(static entry => entry.Mission.IsSinglePlay)
            .ThenBy(static entry => entry.Seconds)
            .Select(static entry => entry.Mission);
        return [.. missionLimit == 0 ? missions : missions.Take(missionLimit)];
    }

    /// <summary>Puts missions on the map that are shown before their system is explored.</summary>
    public void CreateFakeMissionMarkers()
    {
        // The map outlives its scene, and the mission may have been done since.
        foreach (OvSystemMarker marker in galaxyMap.GetAllSystemMarkers())
            if (marker.IsFakeMarker && My.User.CompletedMissionDesignIds.Contains(marker.MissionDesignId))
                galaxyMap.RemoveMarker(marker.StarSystemMarkerId);
        foreach (MissionDesign mission in GetAllValidMissionsSortedByDistance(0))
        {
            if (!mission.ShowWhenUnexplored || galaxyMap.ContainsMissionMarker(mission)
                || MissionOffers.IsExplored(mission)) continue;
            galaxyMap.AddMarker(new()
            {
                StarSystemMarkerId = -fakeMarkerCount++,
                MarkerType = MarkerType.MissionObjective,
                Title = mission.MissionTitle,
                DestinationStarSystemId = mission.StarSystemId,
                SpriteId = MissionPinSpriteId,
                MissionDesignId = mission.MissionDesignId,
                ExpiryDate = My.Now.AddYears(1),
                IsFakeMarker = true,
            });
        }
    }

    public void DownloadUserStarSystems(Action<Outcome>? endAction) =>
        Send(Request.Get("/GalaxyService/ListUserStarSystems").Timed().Authorized(), endAction, reply =>
        {
            if (reply.IsRefused) return;
            List<OvUserStarSystem> known = reply.All<OvUserStarSystem>();
            systemExplorationDict.Clear();
            known.ForEach(Store);
        }, "ListUserStarSystems");

    private bool IsKnown(MissionDesign mission) => mission.ShowWhenUnexplored
        || GetStarSystemExploredPercentage(mission.StarSystemId) > 0 && MissionOffers.IsExplored(mission);

    /// <summary>Notes what is known of a system. Others that were out of reach may be so no longer.</summary>
    internal void Store(OvUserStarSystem system)
    {
        systemExplorationDict[system.StarSystemId] = system;
        dicSystemFromToTravelTime.Clear();
    }
}
