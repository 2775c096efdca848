using System.Collections;
using Orvane.Model.Rules.Missions;

namespace Orvane.Game.Adventure.Story;

/// <summary>How a vote stands, and how long it lasts.</summary>
public sealed class VoteResultsPanel : Component
{
    /// <summary>What lasts longer has no end that anybody would wait for.</summary>
    private static readonly TimeSpan longest = TimeSpan.FromDays(3650);

    public Text totalVotesCountText = null!, timeLeftText = null!, dayText = null!;
    public SceneObject chartContentPanel = null!;
    public Template voteResultTemplate = null!;

    private Routine? timerRoutine;

    public void UpdateUI(MissionDesign linkedMissionDesign, List<VoteResult> voteResults, Vote? playerVote)
    {
        totalVotesCountText.Value = $"{voteResults.Sum(static result => result.TotalVotes)}";
        dayText.Value = "The winner is for {0}".Translate($"{VoteDays.Of(linkedMissionDesign.MissionDesignId)}".Translate());
        voteResultTemplate.Fill(chartContentPanel, voteResults,
            (VoteResultChartElement bar, VoteResult result) => bar.Initialize(result, playerVote?.MissionEventId == result.MissionEventId));
        timerRoutine?.Stop();
        timerRoutine = Run(CountDown(linkedMissionDesign));
    }

    private IEnumerator CountDown(MissionDesign mission)
    {
        timeLeftText.Value = "";
        if (mission.AvailableTo - My.Now >= longest) yield break;
        while ((mission.AvailableTo - My.Now).TotalSeconds is > 0 and var left)
        {
            timeLeftText.Value = SharedManager.Instance.ConvertTimeToString((int)left);
            yield return Yielders.Get(1);
        }
        timeLeftText.Value = "Completed".Translate();
    }
}
