namespace Orvane.Game.Entities.Rooms;

/// <summary>A module in a room.</summary>
public class ModuleEntity : GameEntity;
