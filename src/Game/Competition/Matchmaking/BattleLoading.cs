using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Startup.Files;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>Makes both sides of a battle ready to be shown, whoever has brought them together.</summary>
public static class BattleLoading
{
    /// <summary>The defender, unless that is the player's own ship.</summary>
    public static (OvUser? Captain, OvBattleShip? Ship) OpponentOf(OvBattle battle) => battle.IsOwnDefence
        ? (battle.AttackingOvUser, battle.AttackingOvShip)
        : (battle.DefendingOvUser, battle.DefendingOvShip);

    /// <summary>Fetches the files that the device lacks, and tells whether all are there.</summary>
    public static void Load(OvBattle battle, Action<bool> done) =>
        AlertController.StartAssetDownload(BattleFiles.Of(battle), endAction: done);

    /// <summary>Leads to a battle that nobody can turn down any more, past a look at both captains.</summary>
    public static void Begin(OvBattle battle) => Load(battle, hasAll =>
    {
        AlertController.HideWaitPanel();
        if (!hasAll)
        {
            AlertController.ShowAlert("Error".Translate(), "An error has occurred.".Translate(), isError: true,
                static () => GameController.ReloadGame());
            return;
        }
        AlertController.ToggleVSTransitionScreen(true, battle, static () => GameController.LeaveFor(nameof(GameSceneName.BattleScene)));
    });
}
