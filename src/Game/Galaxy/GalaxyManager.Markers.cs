using Orvane.Game.Net.Transport.Requests;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Galaxy;

/// <summary>Markers on the map, and what the player has done at them.</summary>
public sealed partial class GalaxyManager
{
    private readonly Dictionary<int, UserMarker> userMarkerDict = [];

    public void ParseSystemMarkers(string xml) => ParseSystemMarkers(xml, false);

    /// <summary>Puts markers on the map and hands them back, all or only those that were not there.</summary>
    public List<OvSystemMarker> ParseSystemMarkers(string xml, bool returnOnlyNew)
    {
        List<OvSystemMarker> parsed = [];
        foreach (OvSystemMarker marker in OvSystemMarkerContainer.LoadFromText(xml).starSystemMarkers)
            if (galaxyMap.AddMarker(marker) || !returnOnlyNew) parsed.Add(marker);
        return parsed;
    }

    public void ParseUserMarkers(string xml)
    {
        foreach (UserMarker marker in UserMarkerContainer.LoadFromText(xml).userMarkers) Store(marker);
    }

    public void ParseUserMarker(string xml)
    {
        if (OvObject.Deserialize<UserMarker>(xml) is { } marker) Store(marker);
    }

    public UserMarker? GetUserMarkerByUserIdAndStarSystemMarkerId(int userId, int starSystemMarkerId) =>
        userMarkerDict.Values.FirstOrDefault(marker => marker.UserId == userId && marker.StarSystemMarkerId == starSystemMarkerId);

    /// <summary>The markers that can still be visited, the nearest first. A limit of 0 is none.</summary>
    public List<OvSystemMarker> GetAllValidMarkersSortedByDistance(int markerLimit, bool sortByImportance, bool includeInaccessible) =>
        Pending.Noted<List<OvSystemMarker>>([]);

    public void DownloadMarkerData(OvsDownloadCompletionHandler? handler) =>
        Send(Request.Get("/GalaxyService/ListStarSystemMarkersAndUserMarkers").Authorised(), handler, reply =>
        {
            reply.Each("StarSystemMarkers", ParseSystemMarkers);
            reply.Each("UserMarkers", ParseUserMarkers);
        });

    /// <summary>Asks where a travelling marker has gone.</summary>
    public void UpdateMarkerMovement(int starSystemMarkerId, Action<Outcome<OvSystemMarker>>? endAction) => Pending.Fail(endAction);

    /// <summary>Buys a merchant's offer, by its index. What was bought is the player's before the end action runs.</summary>
    public void PurchaseFromMarker(int starSystemMarkerId, int argument, string purchaseItemString, bool ridudivConversion,
        Action<Outcome<List<OvSystemMarker>>>? endAction) => Pending.Fail(endAction);

    private void Store(UserMarker marker) => userMarkerDict[marker.UserMarkerId] = marker;
}
