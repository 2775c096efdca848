/*
 * Loads, downloads and parses the data of the galaxy map, and answers lookups in it. Star systems,
 * links and marker generators are left to their own collections, while planets are kept here in a
 * dictionary that only the planet parsers fill. Markers go onto the map, and what the player has
 * explored and marked is stored apart from it. Planet lookups find nothing until LoadPlanetDesigns
 * or DownloadPlanetDesigns has brought the planets in.
 */
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules.Galaxy;

namespace Orvane.Game.Galaxy;

public sealed partial class GalaxyManager
{
    /// <summary>
    /// Filled with TryAdd, so the first planet with an id wins over later ones.
    /// </summary>
    private readonly Dictionary<int, PlanetDesign> planets = [];

    /// <summary>
    /// Built anew from userMarkersByMarker at each access, so take it once when looking up many.
    /// Two markers with the same UserMarkerId would make ToDictionary throw.
    /// </summary>
    private Dictionary<int, UserMarker> userMarkerDict => userMarkersByMarker.Values.ToDictionary(static marker => marker.UserMarkerId);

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
    /// <summary>
    /// A system counts as explored above 99 percent; 99 itself is not enough.
    /// </summary>
    public int GetTotalExploredSystems() => systemExplorationDict.Values.Count(system => system.ExplorationPercentage > 99);
    public UserMarker? GetUserMarkerById(int userMarkerId) => userMarkerDict.GetValueOrDefault(userMarkerId);

    public List<OvSystemMarker> GetAllSystemMarkersForMission(int missionDesignId) =>
        galaxyMap.GetAllSystemMarkers().FindAll(marker => marker.MissionDesignId == missionDesignId);

    /// <summary>What the player knows of each star system, in percent.</summary>
    public Dictionary<int, int> GenerateUserStarSystemExplorationDict() =>
        Exploration.Percentages(systemExplorationDict.Values, My.Ship, My.Now);

    public void ParseSystemMarkers(string xml) => ParseSystemMarkers(xml, returnOnlyNew: false);

    public void DownloadStarSystemMarkers(Action<Outcome>? handler) =>
        Send(Request.Get("/GalaxyService/ListStarSystemMarkers").Authorized().Timed(), handler, reply =>
        {
            // A refused reply leaves the markers on the map as they are.
            if (reply.IsRefused) return;
            // The reply is read before the map is cleared, so that a failure in reading doesn't
            // leave the map empty.
            List<OvSystemMarker> markers = reply.All<OvSystemMarker>();
            galaxyMap.ClearAllGalaxyMarkers();
            galaxyMap.AddMarkers(markers);
        });

    public void DownloadUserMarkers(Action<Outcome>? endAction) =>
        Send(Request.Get("/GalaxyService/ListUserMarkers2").Authorized(), endAction, reply =>
        {
            if (reply.IsRefused) return;
            List<UserMarker> markers = reply.All<UserMarker>();
            // Cleared first, because Store only puts in the markers of the reply and would leave
            // those that the server no longer lists.
            userMarkersByMarker.Clear();
            markers.ForEach(Store);
        });

    public void DownloadPlanetDesigns(Action<Outcome>? handler) => Send(Request.Get("/GalaxyService/ListPlanets")
        .With("languageKey", LocalizationManager.Instance.CurrentServerLanguage)
        .With("designVersion", SettingsManager.Instance.settings.PlanetVersion), handler,
        reply => new ReplyScanner().On("Planets", xml =>
        {
            // Parsed before it is saved, so that a text on which the parser throws isn't kept
            // under the name that LoadPlanetDesigns uses.
            ParsePlanetDesigns(xml);
            SaveXml("Planets", xml);
        }).Scan(reply.Text));

    public void ParseStarSystemDesigns(string xml) => starSystems.Parse(xml);
    public void ParseStarSystemDesign(string xml) => starSystems.ParseRow(xml);
    public void ParseStarSystemLinkDesigns(string xml) => links.Parse(xml);

    public void ParseStarSystemLinkDesign(string xml)
    {
        links.ParseRow(xml);
        // Has to follow ParseRow, so that the index takes in the new link.
        IndexLinks();
    }

    public void ParseMarkerGeneratorDesigns(string xml) => markerGenerators.Parse(xml);

    /// <summary>
    /// The time is stamped only when the row yields a design.
    /// </summary>
    public void ParseMarkerGeneratorDesign(string xml) => markerGenerators.ParseRow(xml)?.LastUpdateTime = My.Now;

    public void ParseUserStarSystems(string xml) => OvUserStarSystemContainer.LoadFromText(xml).userStarSystems.ForEach(Store);

    public void ParseUserStarSystem(string xml)
    {
        if (OvObject.Deserialize<OvUserStarSystem>(xml) is { } system) Store(system);
    }

    public void ParseUserMarkers(string xml) => UserMarkerContainer.LoadFromText(xml).userMarkers.ForEach(Store);

    public void ParseUserMarker(string xml)
    {
        if (OvObject.Deserialize<UserMarker>(xml) is { } marker) Store(marker);
    }

    /// <summary>
    /// Hands back the marker whether or not it was already on the map, and null when the text
    /// yields none.
    /// </summary>
    public OvSystemMarker? ParseSystemMarker(string xml)
    {
        OvSystemMarker? marker = OvObject.Deserialize<OvSystemMarker>(xml);
        if (marker != null) StoreMarker(marker);
        return marker;
    }

    /// <summary>Forgets the map, but not what the player knows of it.</summary>
    public void ClearAllData()
    {
        galaxyMap = new();
        // Goes together with the map, so that no ways worked out earlier outlast it.
        shipWays = null;
    }

    /// <summary>Puts markers on the map and hands them back, all or only those that were not there.</summary>
    public List<OvSystemMarker> ParseSystemMarkers(string xml, bool returnOnlyNew)
    {
        List<OvSystemMarker> parsed = [];
        // StoreMarker must stay on the left of the condition: the other way round, a call that
        // wants all markers would skip storing them. With three markers, one of them known, all
        // three are stored; the list has two when only new ones are wanted, else three.
        foreach (OvSystemMarker marker in OvSystemMarkerContainer.LoadFromText(xml).starSystemMarkers)
            if (StoreMarker(marker) || !returnOnlyNew) parsed.Add(marker);
        return parsed;
    }

    /// <summary>
    /// Adds a planet with a new id; a known id keeps the design it has.
    /// </summary>
    public void ParsePlanetDesign(string xml)
    {
        if (OvObject.Deserialize<PlanetDesign>(xml) is { } planet) planets.TryAdd(planet.PlanetId, planet);
    }

    public void ParsePlanetDesigns(string xml)
    {
        // Parsed before the clearing, so that the old planets stay if this throws.
        List<PlanetDesign> all = PlanetDesignContainer.LoadFromText(xml).planets;
        planets.Clear();
        foreach (PlanetDesign planet in all) planets.TryAdd(planet.PlanetId, planet);
        // The version and the loaded mark are set only after the planets are in place, so a parse
        // that throws leaves both untouched.
        StoredData.SaveDesignVersionPlayerPref("PlanetVersion", SettingsManager.Instance.settings.PlanetVersion);
        hasLoadedDesignsDict["Planets"] = true;
    }
}
