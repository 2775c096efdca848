using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Adventure.Story;

/// <summary>
/// A mission that ends without a fight: what it has brought, and then what people say to it. The server books it, and tells what the
/// player has now.
/// </summary>
public sealed partial class StorySceneController
{
    public SceneObject syncText = null!;

    /// <summary>Covers the scene. Where nothing was won, it alone leads on.</summary>
    public SceneObject endPanel = null!;

    private EndPhase? ending;

    private void EndMission(OvBattle battle, OvMissionEvent step)
    {
        Missions.CompleteMissionEvent(step);
        storyPanel.Active = continueButton.Object.Active = cancelButton.Object.Active = false;
        syncText.Active = true;
        battle.OutcomeType = OutcomeType.AttackerWon;
        BattleManager.Instance.missionEvent = step;
        EndPhase phase = ending = new(() => ShowStoryEnd(step));
        phase.StartFinalizeBattle();
        if (step.RewardItems.Count > 0)
            new BattleEnd(battle, OutcomeType.AttackerWon, IsReplay: false, phase.Tap) { Phase = phase, HasBanner = false }.Show();
        BattleManager.Instance.FinaliseMission(battle, BattleCommands.None, "", this.WhileHere(_ =>
        {
            syncText.Active = false;
            endPanel.Active = step.RewardItems.Count == 0;
            My.Ship.InitializeShip();
            phase.SyncEnd();
        }));
    }

    private void GameOverButtonClicked() => ending?.Tap();

    private void ShowStoryEnd(OvMissionEvent step)
    {
        MenuPanelController.CloseAllMenuPanels();
        endPanel.AcceptsPointer = false;
        endPanel.Fade(0, FadeSeconds).Then(() => endPanel.Active = false);
        endStory = true;
        storyPanel.Active = step.EndDescriptionTexts.Count > 0;
        StartMissionStory(step.EndDescriptionTexts);
    }
}
