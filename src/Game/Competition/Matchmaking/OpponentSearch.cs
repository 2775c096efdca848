using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>From the wish to fight to the battle: the server offers an opponent, and the player accepts or looks on.</summary>
public static class OpponentSearch
{
    private static BattleManager Battles => BattleManager.Instance;

    public static void Begin() => AlertController.ShowOptionPanel("Battle".Translate(), "Do you want to look for an opponent?".Translate(), Search);

    private static void Search()
    {
        BattleSceneController.battleType = BattleType.PVP;
        AlertController.ShowWaitPanel("Searching...".Translate());
        Battles.CreateBattle(static ended =>
        {
            AlertController.HideWaitPanel();
            if (!ended.Succeeded) Tell(ended);
            else if (Battles.currentBattle is { } battle) Offer(battle);
        }, (int)(ShipManager.Instance.PlayerShip.Hp * 100), false);
    }

    private static void Offer(OvBattle battle) => AlertController.ShowOptionPanel(battle.DefendingShipName,
        "Level {0}. Do you want to attack?".Translate().Replace("{0}", $"{battle.DefendingOvShip?.ShipDesign?.ShipLevel}"),
        () => Battles.AcceptBattle(static ended =>
        {
            if (!ended.Succeeded) Tell(ended);
            else AlertController.ToggleVSTransitionScreen(true, Battles.currentBattle, static () => GameController.CurrentSceneController?.LoadNextScene(nameof(GameSceneName.BattleScene), ""));
        }, battle.BattleId, 0), () => Battles.RejectBattle(battle.BattleId));

    private static void Tell(Outcome ended) => AlertController.ShowAlert("Oops".Translate(), ended.Message, true);
}
