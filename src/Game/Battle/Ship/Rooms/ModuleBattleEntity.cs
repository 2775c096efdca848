namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A module in a battle.</summary>
public class ModuleBattleEntity : ModuleEntity;
