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
}
