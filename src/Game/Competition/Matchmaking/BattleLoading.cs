using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Makes both sides of a battle ready to be shown, whoever has brought them together.</summary>
public static class BattleLoading
{
    /// <summary>The defender, unless that is the player's own ship.</summary>
    public static (OvUser? Captain, OvBattleShip? Ship) OpponentOf(OvBattle battle) => battle.IsOwnDefence
        ? (battle.AttackingOvUser, battle.AttackingOvShip)
        : (battle.DefendingOvUser, battle.DefendingOvShip);

    /// <summary>Fetches the files that the device lacks, and tells whether all are there.</summary>
    public static void Load(OvBattle battle, Action<bool> done) => AlertController.StartAssetDownload(BattleFiles.Of(battle), endAction: done);
}
