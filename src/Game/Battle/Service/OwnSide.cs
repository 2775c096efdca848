using Orvane.Game.Battle.Ship;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// On which side of a battle the player is. In the regional league they have several ships, and any of them may have fought. A starbase
/// is theirs while they are at its helm.
/// </summary>
public static class OwnSide
{
    extension(OvBattle battle)
    {
        public bool IsOwnAttack => IsOwn(battle.AttackingShipId, battle.AttackingUserId);
        public bool IsOwnDefence => IsOwn(battle.DefendingShipId, battle.DefendingUserId);
    }

    extension(ShipBattleEntity ship)
    {
        public bool IsOwn => ship.battle.CurrentBattle is { } battle && IsOwn(ship.OvShip?.ShipId ?? 0,
            ship == ship.battle.defendingShipEntity ? battle.DefendingUserId : battle.AttackingUserId);
    }

    private static bool IsOwn(int shipId, int userId) => userId == My.User.Id || shipId == My.ShipIfAny?.ShipId;
}
