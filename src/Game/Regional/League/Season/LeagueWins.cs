using Orvane.Game.Store;

namespace Orvane.Game.Regional.League.Season;

/// <summary>The rewards for first wins in all arenas. What waits can be taken one by one, or all at once.</summary>
public sealed class LeagueWins : Component
{
    private ScrollList rankWinList = null!;
    private SceneObject noWinsText = null!;
    private Button oneClickClaimBtn = null!;
    private ChinaLeagueWinAchievementDesign[] shown = [];

    private int[] Waiting =>
        [.. shown.Where(static win => win.State == LeagueAchievement.Waiting).Select(static win => win.WinAchievementId)];

    /// <summary>For a season that is over, only the rewards that the player has taken count.</summary>
    public void Show(ChinaLeagueWinAchievementDesign[] wins, bool isRunning)
    {
        shown = isRunning ? wins : [.. wins.TakeWhile(static win => win.State == LeagueAchievement.Taken)];
        rankWinList.Show(shown, TakeReward);
        noWinsText.Active = shown.Length == 0;
        oneClickClaimBtn.Interactable = Waiting.Length > 0;
    }

    public void OnOneClickClaim() => TakeRewards(Waiting);

    private void TakeReward(ChinaLeagueWinAchievementDesign win)
    {
        if (win.State == LeagueAchievement.Waiting) TakeRewards(win.WinAchievementId);
        else InfoCards.ShowInformationOfObjectTypeCurrency(win.Rewards.FirstOrDefault());
    }

    private void TakeRewards(params int[] ids)
    {
        if (ids.Length == 0) return;
        AlertController.ShowWaitPanel();
        ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.RequestChinaLeagueWinAchievementReward, succeeded =>
        {
            if (succeeded) LeagueMenus.CountPurse();
            if (!succeeded || !this.Exists()) return;
            // The records know it already.
            rankWinList.Refresh();
            oneClickClaimBtn.Interactable = Waiting.Length > 0;
        }, string.Join(',', ids), isautoClose: true);
    }
}
