using Orvane.Game.Net.Transport.Requests;
using Orvane.Model.Rules.Galaxy;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Galaxy;

/// <summary>What the player has explored, and which missions that opens.</summary>
public sealed partial class GalaxyManager
{
    /// <summary>By star system.</summary>
    public Dictionary<int, OvUserStarSystem> systemExplorationDict { get; } = [];

    public void ParseUserStarSystems(string xml)
    {
        foreach (OvUserStarSystem system in OvUserStarSystemContainer.LoadFromText(xml).userStarSystems) Store(system);
    }

    public void ParseUserStarSystem(string xml)
    {
        if (OvObject.Deserialize<OvUserStarSystem>(xml) is { } system) Store(system);
    }

    public List<OvUserStarSystem> GetAllUserStarSystems() => [.. systemExplorationDict.Values];

    /// <summary>From 0 to 100. It grows while the player's ship stays at the system.</summary>
    public double GetStarSystemExploredPercentage(int starSystemId) => Exploration.PercentageOf(starSystemId);

    public int GetTotalExploredSystems() => systemExplorationDict.Values.Count(system => system.ExplorationPercentage > 99);

    /// <summary>The missions within reach, the nearest first. A limit of 0 is none.</summary>
    public List<MissionDesign> GetAllValidMissionsSortedByDistance(int missionLimit, bool sortByImportance) =>
        Pending.Noted<List<MissionDesign>>([]);

    public void DownloadUserStarSystems(OvsDownloadCompletionHandler? endAction) =>
        Send(Request.Get("/GalaxyService/ListUserStarSystems").Timed().Authorised(), endAction, reply => reply.Each("UserStarSystems", ParseUserStarSystems));

    private void Store(OvUserStarSystem system) => systemExplorationDict[system.StarSystemId] = system;
}
