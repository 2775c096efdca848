namespace Orvane.Game.Galaxy.Map;

internal static class MarkerRules
{
    /// <summary>
    /// Markers stay as long as there is something to do or to fetch. What
    /// all players share also waits for who has earned it after its time.
    /// </summary>
    public static bool IsOnMap(this OvSystemMarker marker) => !marker.IsCollected
        && (!marker.IsExpired || marker is { IsGlobalMarker: true, UserMarker: not null, IsCompleted: true, IsCollectable: true });

    /// <summary>The player's ship lies at the star where the marker is, or where it arrives next.</summary>
    public static bool IsAtPlayer(this OvSystemMarker marker) => My.Ship.Berth == marker.NextStarSystemId;

    /// <summary>When the marker leaves the star where it rests, or the map.</summary>
    public static DateTime EndOfStay(this OvSystemMarker marker) =>
        marker.IsWaitingForTravelCooldown && marker.TravelStartDate < marker.ExpiryDate ? marker.TravelStartDate : marker.ExpiryDate;
}
