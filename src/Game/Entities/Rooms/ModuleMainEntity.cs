namespace Orvane.Game.Entities.Rooms;

/// <summary>A module on the player's own ship.</summary>
public sealed class ModuleMainEntity : ModuleEntity;
