namespace Orvane.Game.Galaxy.Map;

public sealed partial class GalaxyShipEntity
{
    public int OriginNextStarSystemId => Traveler?.OriginNextStarSystemId ?? 0;

    /// <summary>How much of the journey is behind it, in percent.</summary>
    public float StarSystemTotalTravelPercentage => shipModel is { TotalTravelTime: > 0 } ship && currentPath != null
        ? Math.Clamp(100 - (float)((currentPath.ArrivalDate - My.Now).TotalSeconds / ship.TotalTravelTime * 100), 0, 100) : 0;
}
