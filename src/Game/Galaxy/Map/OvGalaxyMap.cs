namespace Orvane.Game.Galaxy.Map;

/// <summary>The star systems, links and markers of the galaxy as the player knows them.</summary>
public sealed partial class OvGalaxyMap
{
    private readonly Dictionary<int, OvSystemMarker> markerDictionary = [];
    private readonly Dictionary<int, OvSystemNode> systemNodesDictionary = [];

    /// <summary>The links between stars, by the system that a ship leaves and the one that it reaches.</summary>
    private readonly Dictionary<int, Dictionary<int, OvSystemLink>> systemLinksDictionary = [];

    private bool isInitialized;

    /// <summary>Makes the star systems and their links from the tables, once.</summary>
    public void InitializeMapData()
    {
        if (isInitialized) return;
        foreach (StarSystemDesign design in GalaxyManager.Instance.GetStarSystemDesignList())
            systemNodesDictionary[design.StarSystemId] = new(design);
        foreach (StarSystemLinkDesign design in GalaxyManager.Instance.GetStarSystemLinkDesignList())
        {
            OvSystemLink link = new(design);
            AddLink(design.FromStarSystemId, design.ToStarSystemId, link);
            if (design.IsTwoWay) AddLink(design.ToStarSystemId, design.FromStarSystemId, link);
        }
        isInitialized = systemNodesDictionary.Count > 0;
    }

    public List<OvSystemNode> GetAllSystemNodes() => [.. systemNodesDictionary.Values];
    public List<OvSystemLink> GetSystemLinksBySystemNodeId(int systemNodeId) =>
        systemLinksDictionary.GetValueOrDefault(systemNodeId) is { } links ? [.. links.Values] : [];

    /// <summary>Null where no link leads.</summary>
    public OvSystemLink? GetSystemLink(int fromSystemId, int toSystemId) =>
        systemLinksDictionary.GetValueOrDefault(fromSystemId)?.GetValueOrDefault(toSystemId);

    /// <summary>Puts a marker in the place of an older one. True when there was none.</summary>
    public bool AddMarker(OvSystemMarker marker)
    {
        bool isNew = !markerDictionary.ContainsKey(marker.StarSystemMarkerId);
        markerDictionary[marker.StarSystemMarkerId] = marker;
        return isNew;
    }

    public void RemoveMarker(int id) => markerDictionary.Remove(id);

    public bool ContainsMissionMarker(MissionDesign missionDesign) => markerDictionary.Values.Any(marker =>
        marker.MissionDesignId == missionDesign.MissionDesignId && marker.DestinationStarSystemId == missionDesign.StarSystemId);

    public Dictionary<int, OvSystemMarker>.ValueCollection Markers => markerDictionary.Values;
    public List<OvSystemMarker> GetAllSystemMarkers() => [.. Markers];
    public OvSystemMarker? GetMarkerById(int id) => markerDictionary.GetValueOrDefault(id);

    private void AddLink(int from, int to, OvSystemLink link)
    {
        if (!systemLinksDictionary.TryGetValue(from, out Dictionary<int, OvSystemLink>? links)) systemLinksDictionary[from] = links = [];
        links[to] = link;
    }
}
