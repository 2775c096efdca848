namespace Orvane.Game.Adventure.Story;

/// <summary>Some missions ask everybody. A vote counts once, and can be changed until the end.</summary>
public sealed partial class StorySceneController
{
    public VoteResultsPanel voteResultsPanel = null!;

    private List<VoteResult> voteResults = [];
    private Vote? playerVote;

    private void TakeVotes(MissionStep step)
    {
        voteResults = step.VoteResults;
        playerVote = step.PlayerVote;
        CalculateVoteResultPercentages();
    }

    private void CastVote(OvMissionEvent option)
    {
        AlertController.ToggleTransitionScreen(true);
        ApplyVote(option);
        Missions.SelectMissionEvent(this.WhileHere<MissionStep>(MissionEventSelected), missionBattle?.BattleId ?? 0,
            option.MissionEventId, lastMissionCount);
    }

    /// <summary>The server tells only how the vote stood before.</summary>
    private void ApplyVote(OvMissionEvent option)
    {
        int? before = playerVote?.MissionEventId;
        if (before == option.MissionEventId) return;
        foreach (VoteResult result in voteResults)
            if (result.MissionEventId == option.MissionEventId) result.TotalVotes++;
            else if (result.MissionEventId == before) result.TotalVotes--;
        CalculateVoteResultPercentages();
    }

    private void CalculateVoteResultPercentages()
    {
        int total = Math.Max(1, voteResults.Sum(static result => result.TotalVotes));
        foreach (VoteResult result in voteResults) result.TotalVotePercentage = result.TotalVotes * 100f / total;
    }

    private void ShowVoteResults()
    {
        storySelectionPanel.Active = false;
        teller.Object.Active = false;
        SceneObject panel = voteResultsPanel.Object;
        panel.Active = true;
        voteResultsPanel.UpdateUI(Mission, voteResults, playerVote);
        cancelButton.Object.Active = hasChoices;
        cancelButton.Interactable = false;
        cancelButtonText.Value = "Back".Translate();
        continueButton.Object.Active = false;
        panel.Alpha = 0;
        panel.Fade(1, FadeSeconds).Then(() =>
        {
            endStory = true;
            cancelButton.Interactable = true;
            ShowContinue("Exit");
        });
    }

    private void ReturnToChoices()
    {
        endStory = false;
        voteResultsPanel.Object.Active = false;
        teller.Object.Active = true;
        ShowContinue("View Results");
        cancelButtonText.Value = "Cancel".Translate();
        EnableStorySelectionPanel();
    }
}
