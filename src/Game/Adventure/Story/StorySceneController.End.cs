using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Adventure.Story;

/// <summary>
/// A mission that ends without a fight: what people say to it, and then what they give. Meanwhile the server books it, and tells what the
/// player has now.
/// </summary>
public sealed partial class StorySceneController
{
    public SceneObject syncText = null!;

    /// <summary>Leads on from the mission's last words. Without a server that books anything they lead home.</summary>
    private Action? afterLastWords;

    private void EndMission(OvBattle battle, OvMissionEvent step)
    {
        Missions.CompleteMissionEvent(step);
        battle.OutcomeType = OutcomeType.AttackerWon;
        BattleManager.Instance.missionEvent = step;
        EndPhase phase = new(GoHome);
        phase.StartFinalizeBattle();
        BattleEnd end = new(battle, OutcomeType.AttackerWon, IsReplay: false, phase.Tap) { Phase = phase };
        endStory = true;
        afterLastWords = () =>
        {
            storyPanel.Active = continueButton.Object.Active = false;
            syncText.Active = phase.finalizing;
            if (step.RewardItems.Count == 0) phase.Tap();
            else end.Show();
        };
        if (step.EndDescriptionTexts.Count > 0) StartMissionStory(step.EndDescriptionTexts);
        else FinishMissionStory();
        BattleManager.Instance.FinaliseMission(battle, BattleCommands.None, "", this.WhileHere(_ =>
        {
            syncText.Active = false;
            My.Ship.InitializeShip();
            phase.SyncEnd();
        }));
    }
}
