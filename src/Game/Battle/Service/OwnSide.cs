using Orvane.Game.Battle.Ship;

namespace Orvane.Game.Battle.Service;

/// <summary>
/// On which side of a battle the player is. In the regional league they have several ships, and any of them may have fought.
/// </summary>
public static class OwnSide
{
    extension(OvBattle battle)
    {
        public bool IsOwnAttack => IsOwn(battle, battle.AttackingShipId, battle.AttackingUserId);
        public bool IsOwnDefence => IsOwn(battle, battle.DefendingShipId, battle.DefendingUserId);
    }

    extension(ShipBattleEntity ship)
    {
        public bool IsOwn => ship.battle.CurrentBattle is { } battle && IsOwn(battle, ship.OvShip?.ShipId ?? 0,
            ship == ship.battle.defendingShipEntity ? battle.DefendingUserId : battle.AttackingUserId);
    }

    private static bool IsOwn(OvBattle battle, int shipId, int userId) =>
        battle.BattleType >= BattleType.NewLeague
            ? userId == My.User.Id : shipId == My.ShipIfAny?.ShipId;
}
