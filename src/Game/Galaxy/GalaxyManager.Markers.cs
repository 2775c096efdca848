using Orvane.Game.Galaxy.Map;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Galaxy;

/// <summary>Markers on the map, and what the player has done at them.</summary>
public sealed partial class GalaxyManager
{
    /// <summary>No stray and no merchant comes to a smaller ship.</summary>
    public const int LevelOfVisitors = 3;

    /// <summary>By the marker at which it was done; a marker asks for it many times a frame.</summary>
    private readonly Dictionary<(int User, int Marker), UserMarker> userMarkersByMarker = [];

    /// <summary>True when the marker wasn't on the map.</summary>
    public bool StoreMarker(OvSystemMarker systemMarker) => galaxyMap.AddMarker(systemMarker);

    public UserMarker? GetUserMarkerByUserIdAndStarSystemMarkerId(int userId, int starSystemMarkerId) =>
        userMarkersByMarker.GetValueOrDefault((userId, starSystemMarkerId));

    /// <summary>The markers that can still be visited, the nearest first. A limit of 0 lets all through.</summary>
    public List<OvSystemMarker> GetAllValidMarkersSortedByDistance(int markerLimit, bool includeInaccessible)
    {
        int here = My.Ship.NearestStarSystemId;
        IEnumerable<OvSystemMarker> markers = galaxyMap.GetAllSystemMarkers()
            .Select(marker => (Marker: marker, Seconds: GetTravelTimeFromToStarSystem(here, marker.NextStarSystemId)))
            .Where(entry =>
                entry.Seconds >= 0 && entry.Marker.IsOnMap()
                && (includeInaccessible || My.Ship.HasValidPathToStarSystem(entry.Marker.NextStarSystemId)))
            .OrderByDescending(static entry => entry.Marker.MissionDesignId == MissionOffers.BootCamp)
            .ThenByDescending(entry => entry.Marker.NextStarSystemId == here)
            .ThenBy(static entry => entry.Seconds).Select(static entry => entry.Marker);
        return [.. markerLimit == 0 ? markers : markers.Take(markerLimit)];
    }

    public List<OvSystemMarker> GetAllSystemMarkersForStarSystem(int starSystemId) =>
        galaxyMap.GetAllSystemMarkers().FindAll(marker => BelongsTo(marker, starSystemId));

    /// <summary>The marker is at the system, is on its way there, or rests there before it goes on.</summary>
    public static bool BelongsTo(OvSystemMarker marker, int starSystemId) =>
        marker.DestinationStarSystemId == starSystemId || marker.NextStarSystemId == starSystemId
        || marker.IsWaitingForTravelCooldown && marker.OriginStarSystemId == starSystemId;

    internal void Store(UserMarker marker) => userMarkersByMarker[(marker.UserId, marker.StarSystemMarkerId)] = marker;
}
