namespace Orvane.Game.Galaxy.Map;

/// <summary>A ship on the map: the player's, or one that travels by itself.</summary>
public sealed class GalaxyShipEntity : GalaxySystemIndicator
{
    public int shipMarkerId;

    /// <summary>None for a ship that travels by itself.</summary>
    public OvShip? shipModel;

    public bool IsTravelling { get; private set; }
    public GalaxyMarkerEntity? ShipMarker => GalaxySceneController.Instance?.systemMarkerEntitiesDictionary.GetValueOrDefault(shipMarkerId);

    public int DestinationStarSystemId => shipModel?.DestinationStarSystemId ?? ShipMarker?.systemMarker.DestinationStarSystemId ?? 0;
    public int OriginStarSystemId => shipModel?.OriginStarSystemId ?? ShipMarker?.systemMarker.OriginStarSystemId ?? 0;
    public int NextStarSystemId => shipModel?.NextStarSystemId ?? ShipMarker?.systemMarker.NextStarSystemId ?? 0;

    /// <summary>It rests before it travels on.</summary>
    public bool IsWaitingForTravelCooldown => ShipMarker?.systemMarker.IsWaitingForTravelCooldown ?? false;

    /// <summary>The star systems of the whole journey.</summary>
    public List<int> FullTravelPath => shipModel?.FullTravelPath ?? ShipMarker?.systemMarker.FullTravelPath ?? [];

    /// <summary>Finds the way again, after a change of its record.</summary>
    public void RefreshPath() => Pending.Note();

    public void StartTravelTimer() => Pending.Note();

    /// <summary>Asks where a ship that travels by itself is now, when it should have moved on.</summary>
    public void GetUpdatedMarkerDataFromServer() => Pending.Note();
}
