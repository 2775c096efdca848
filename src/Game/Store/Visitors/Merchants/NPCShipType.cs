namespace Orvane.Game.Store.Visitors.Merchants;

/// <summary>The merchants who come by, one after the other.</summary>
public enum NPCShipType
{
    /// <summary>Brings the day's box, and people who are looking for a ship.</summary>
    Dropship = 0,

    CargoShip = 1,
}
