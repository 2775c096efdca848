namespace Orvane.Game.Entities.Ship;

/// <summary>A ship in the world.</summary>
public class ShipRendererEntity : ShipEntity;
