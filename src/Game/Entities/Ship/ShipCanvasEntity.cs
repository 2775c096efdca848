namespace Orvane.Game.Entities.Ship;

/// <summary>A ship in a menu.</summary>
public sealed class ShipCanvasEntity : ShipEntity;
