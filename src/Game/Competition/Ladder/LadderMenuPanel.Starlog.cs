using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Starlog;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Competition.Ladder;

/// <summary>The player's past battles, and their place among all captains.</summary>
public sealed partial class LadderMenuPanel
{
    public ShareReplayControlPanel shareReplayControlPanel = null!;

    private Button pvpLogButton = null!, missionLogButton = null!;
    private SceneObject pvpLogPanel = null!, missionLogPanel = null!, noBattlesText = null!;
    private ScrollList pvpLogList = null!, missionLogList = null!;
    private Text rankText = null!;
    private bool isRankOld;

    public void ShowPvPBattleLogs() => ShowLog(false);
    public void ShowMissionBattleLogs() => ShowLog(true);

    private void FollowStarlog()
    {
        Follow(static () => StarlogEntry.Of(BattleManager.Instance.pvpBattles), battles => pvpLogList.Show(battles), ListInterval);
        Follow(static () => StarlogEntry.Of(BattleManager.Instance.missionBattles), battles => missionLogList.Show(battles), ListInterval);
        Follow(() => StarlogEntry.Of(missionLogPanel.Active ? BattleManager.Instance.missionBattles : BattleManager.Instance.pvpBattles)
            .Length == 0, isEmpty => noBattlesText.Active = isEmpty, ListInterval);
        Follow(() => (isRankOld, My.User.UserRanking, LadderManager.Instance.totalUsers),
            _ => rankText.Value = isRankOld ? "Rank: Updating...".Translate() : LadderManager.Instance.GetPlayerRankingText());
    }

    private void ShowStarlog()
    {
        rankText.Object.Active = My.Place.Standing.HasCareer;
        isRankOld = !LadderManager.Instance.PlayerRankingsUpdated;
        if (My.Place.Standing.HasCareer && isRankOld) AskForRank();
        // The lesson about the achievements leads past it.
        if (TutorialManager.Instance is not { IsTeaching: true, CurrentStep: TutorialStep.TapTrophyButton })
            BattleManager.Instance.MarkLogAsSeen();
    }

    private void AskForRank() => LadderManager.Instance.GetPlayerRankings(this.WhileHere(_ =>
    {
        isRankOld = false;
        if (!LadderManager.Instance.PlayerRankingsUpdated) AskAgain(AskForRank);
    }));

    private void ShowLog(bool ofMissions)
    {
        missionLogPanel.Active = ofMissions;
        pvpLogPanel.Active = !ofMissions;
        missionLogButton.Interactable = !ofMissions;
        pvpLogButton.Interactable = ofMissions;
    }
}
