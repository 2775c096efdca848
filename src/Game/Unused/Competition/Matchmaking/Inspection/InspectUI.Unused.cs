using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Competition.Matchmaking.Inspection;

public sealed partial class InspectUI
{
    /// <summary>A battle item aboard can be taken along.</summary>
    public static bool CanUseBattleItems =>
        My.Ship.Items.Any(static item => item is { QuantityAvailable: > 0, ItemDesign: { IsBattleItem: true } design }
            && SituationManager.Instance.Situations.Raising(design.ItemSubType, My.Now) == null)
        && BattleManager.Instance.currentBattle is not { isReplay: true };

    /// <summary>For those who make the game: fights at once, and hurries through it.</summary>
    public void StartDebugMode()
    {
        BattleFrameController.debugMode = true;
        AttackEnemyShip();
    }
}
