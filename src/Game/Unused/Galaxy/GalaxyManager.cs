using Orvane.Model.Rules.Galaxy;

namespace Orvane.Game.Galaxy;

public sealed partial class GalaxyManager
{
    public List<PlanetDesign> GetPlanetDesignList() => [.. planets.Values];

    public StarSystemLinkDesign? GetStarSystemLinkDesignById(int starSystemLinkDesignId) => links.Find(starSystemLinkDesignId);
    public PlanetDesign? GetPlanetDesignById(int planetDesignId) => planets.GetValueOrDefault(planetDesignId);

    public void LoadStarSystemDesigns(Action<Outcome>? handler) => starSystems.Load(handler);
    public void DownloadStarSystemDesigns(Action<Outcome>? handler) => starSystems.Download(handler);
    public void LoadStarSystemLinkDesigns(Action<Outcome>? handler) => links.Load(handler);
    public void DownloadStarSystemLinkDesigns(Action<Outcome>? handler) => links.Download(handler);
    public void LoadMarkerGeneratorDesigns(Action<Outcome>? handler) => markerGenerators.Load(handler);
    public void DownloadMarkerGeneratorDesigns(Action<Outcome>? handler) => markerGenerators.Download(handler);

    /// <summary>No bundle brings the planets; who wants them asks.</summary>
    public void LoadPlanetDesigns(Action<Outcome>? handler) =>
        LoadAndReadXML(handler, "Planets", "ListPlanets", "Planets", ParsePlanetDesigns);
    public int GetTotalExploredSystems() => systemExplorationDict.Values.Count(system => system.ExplorationPercentage > 99);
    public UserMarker? GetUserMarkerById(int userMarkerId) => userMarkerDict.GetValueOrDefault(userMarkerId);

    public List<OvSystemMarker> GetAllSystemMarkersForMission(int missionDesignId) =>
        galaxyMap.GetAllSystemMarkers().FindAll(marker => marker.MissionDesignId == missionDesignId);

    /// <summary>What the player knows of each star system, in percent.</summary>
    public Dictionary<int, int> GenerateUserStarSystemExplorationDict() =>
        Exploration.Percentages(systemExplorationDict.Values, My.Ship, My.Now);
}
