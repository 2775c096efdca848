namespace Orvane.Game.Entities;

/// <summary>An item that lies in the world.</summary>
public class ItemEntity : GameEntity;
