using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Battle.Ship.Rooms;

public sealed partial class LiftBattleEntity : LiftEntityInterface;
