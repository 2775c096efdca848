using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Adventure.Story;

/// <summary>
/// A mission that ends without a fight: what it has brought, and what people
/// say to it. The server books it, and tells what the player has now.
/// </summary>
public sealed partial class StorySceneController
{
    public SceneObject syncText = null!;

    private void EndMission(OvBattle battle, OvMissionEvent step)
    {
        Missions.CompleteMissionEvent(step);
        cancelButton.Object.Active = continueButton.Object.Active = false;
        syncText.Active = true;
        storyPanel.Active = false;
        battle.OutcomeType = OutcomeType.AttackerWon;
        BattleManager.Instance.missionEvent = step;
        EndPhase phase = new(() => ShowStoryEnd(step));
        phase.StartFinalizeBattle();
        if (step.RewardItems.Count == 0) phase.Tap();
        else new BattleEnd(battle, OutcomeType.AttackerWon, IsReplay: false, phase.Tap) { Phase = phase }.Show();
        BattleManager.Instance.FinaliseBattle(battle, 0, BattleCommands.None, null, evaluateBattleReport: false, this.WhileHere(ended =>
        {
            syncText.Active = false;
            if (!ended.Succeeded)
            {
                AlertController.ShowError(ended.Message, StartAnew);
                return;
            }
            My.Ship.InitializeShip();
            phase.SyncEnd();
        }));
    }

    private void ShowStoryEnd(OvMissionEvent step)
    {
        endStory = storyPanel.Active = true;
        StartMissionStory(step.EndDescriptionTexts);
    }
}
