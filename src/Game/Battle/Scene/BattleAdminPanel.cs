using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Net.Transport;

namespace Orvane.Game.Battle.Scene;

/// <summary>Lets the operator's people attack any player and watch any battle. The server asks for their right once more.</summary>
public sealed class BattleAdminPanel : MenuPanel
{
    private SceneObject customTargetUserPanel = null!;
    private TextField customTargetUserInputField = null!, customReplayInputField = null!;

    private static bool MayAttackAnybody =>
        My.User.UserType == UserType.Administrator && SettingsManager.Instance.settings.IsDebug;

    public override void ShowMenu()
    {
        customTargetUserPanel.Active = MayAttackAnybody;
        base.ShowMenu();
    }

    private void AttackCustomTargetUser()
    {
        if (!MayAttackAnybody || customTargetUserInputField.Value.ToNumber() is not (not 0 and var user)) return;
        InspectSceneController.Enter(new BattlePlan { battleType = BattleType.PVPRevenge, forceTargetUserId = user });
    }

    private void WatchCustomReplay()
    {
        if (customReplayInputField.Value.ToNumber() is not 0 and var battle)
            InspectSceneController.Enter(new BattlePlan { replayId = battle });
    }
}
