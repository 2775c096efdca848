namespace Orvane.Game.Galaxy.Map;

public sealed partial class OvGalaxyMap
{
    public OvSystemNode? GetSystemNodeById(int id) => systemNodesDictionary.GetValueOrDefault(id);

    public List<OvSystemLink> GetAllSystemLinksWithMatchingToStarSystemId(int toStarSystemId) =>
        [.. systemLinksDictionary.Values.Select(links => links.GetValueOrDefault(toStarSystemId)).OfType<OvSystemLink>()];

    public void AddMarkers(IEnumerable<OvSystemMarker> markers)
    {
        foreach (OvSystemMarker marker in markers) AddMarker(marker);
    }

    public void ClearAllGalaxyMarkers() => markerDictionary.Clear();
}
