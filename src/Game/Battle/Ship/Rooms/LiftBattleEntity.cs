namespace Orvane.Game.Battle.Ship.Rooms;

/// <summary>A lift in a battle.</summary>
public sealed class LiftBattleEntity : RoomBattleEntity;
