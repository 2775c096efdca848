namespace Orvane.Game.Galaxy.Map;

/// <summary>The star systems, links and markers of the galaxy as the player knows them.</summary>
public sealed class OvGalaxyMap
{
    private readonly Dictionary<int, OvSystemMarker> markerDictionary = [];

    /// <summary>Makes the star systems and their links from the tables, once.</summary>
    public void InitializeMapData() => Pending.Note();

    /// <summary>Puts a marker in the place of an older one. True when there was none.</summary>
    public bool AddMarker(OvSystemMarker marker)
    {
        bool isNew = !markerDictionary.ContainsKey(marker.StarSystemMarkerId);
        markerDictionary[marker.StarSystemMarkerId] = marker;
        return isNew;
    }

    public List<OvSystemMarker> GetAllSystemMarkers() => [.. markerDictionary.Values];
}
