namespace Orvane.Game.Home.Rooms.Ships;

/// <summary>All hulls, and the ship that the player owns.</summary>
public sealed partial class ShipManager : DesignManager<ShipManager>;
