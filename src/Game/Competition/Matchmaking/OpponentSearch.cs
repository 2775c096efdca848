using Orvane.Game.Battle.Service;
using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>From the wish to fight to the battle, in words: the server offers an opponent, and the player accepts or looks on.</summary>
public static class OpponentSearch
{
    private static BattleManager Battles => BattleManager.Instance;

    /// <param name="markerId">The ship on the galaxy map that the player fights; 0 for another captain.</param>
    /// <param name="leave">Runs when there will be no battle.</param>
    public static void Search(int markerId, Action leave)
    {
        AlertController.ShowWaitPanel("Searching...".Translate());
        int points = (int)(ShipManager.Instance.PlayerShip.Hp * 100);
        if (markerId == 0) Battles.CreateBattle(Offer, points, false);
        else Battles.CreateBattleFromMarker(Offer, markerId, points);

        void Offer(Outcome ended)
        {
            AlertController.HideWaitPanel();
            if (!ended.Succeeded) Tell(ended, leave);
            else if (Battles.currentBattle is { } battle) AlertController.ShowOptionPanel(battle.DefendingShipName,
                "Level {0}. Do you want to attack?".Translate().Replace("{0}", $"{battle.DefendingOvShip?.ShipDesign?.ShipLevel}"), () => Accept(battle, leave), () =>
                {
                    Battles.RejectBattle(battle.BattleId);
                    leave();
                });
        }
    }

    /// <summary>Shows who fights whom, and goes there.</summary>
    public static void Accept(OvBattle battle, Action leave) => Battles.AcceptBattle(ended =>
    {
        if (!ended.Succeeded) Tell(ended, leave);
        else AlertController.ToggleVSTransitionScreen(true, Battles.currentBattle, static () => GameController.CurrentSceneController?.LoadNextScene(nameof(GameSceneName.BattleScene), ""));
    }, battle.BattleId, 0);

    private static void Tell(Outcome ended, Action leave) => AlertController.ShowAlert("Oops".Translate(), ended.Message, true, leave);
}
