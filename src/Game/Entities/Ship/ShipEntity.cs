namespace Orvane.Game.Entities.Ship;

/// <summary>A ship with its rooms, its crew and its hull.</summary>
public class ShipEntity : GameEntity;
