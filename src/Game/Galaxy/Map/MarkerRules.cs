namespace Orvane.Game.Galaxy.Map;

internal static class MarkerRules
{
    /// <summary>
    /// There is still something to do or to fetch. What all players share waits for who has earned it, also after its time.
    /// </summary>
    public static bool IsOnMap(this OvSystemMarker marker) => !marker.IsCollected
        && (!marker.IsExpired || marker is { IsGlobalMarker: true, UserMarker: not null, IsCompleted: true, IsCollectable: true });
}
