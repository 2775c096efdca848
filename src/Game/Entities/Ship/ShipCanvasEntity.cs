namespace Orvane.Game.Entities.Ship;

/// <summary>A ship in a menu.</summary>
public class ShipCanvasEntity : ShipEntity;
