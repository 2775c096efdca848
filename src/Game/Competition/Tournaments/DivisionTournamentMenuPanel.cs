using Orvane.Game.Net.Account;
using Orvane.Game.Social;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>The month's tournament: how far it is, and what each division can win.</summary>
public sealed class DivisionTournamentMenuPanel : MenuPanel
{
    /// <summary>In the order of the phases.</summary>
    public Text[] phaseLabels = [];

    private Text phaseArrowText = null!, shopTabText = null!;
    private ScrollList rewardList = null!;

    protected override void Start()
    {
        if (TournamentManager.Instance.IsLastTournamentPhase) AllianceManager.Instance.DownloadAllianceLeaderboards(0, 100, null);
        Follow(static () => UserManager.Instance.user.Points, points => shopTabText.Value = $"{points}");
        Follow(static () => TournamentManager.Instance.CalculateCurrentPhase(), phase =>
        {
            for (int i = 0; i < phaseLabels.Length; i++) phaseLabels[i].Color = i + 1 == (int)phase ? new(1, 0.8f, 0.3f) : new(0.55f, 0.6f, 0.7f);
        });
        Follow(static () => TournamentManager.Instance.TimeRemainingTillTournamentEnd / 60, minutes =>
            phaseArrowText.Value = $"{"Ends in:".Translate()} {SharedManager.Instance.ConvertTimeToString(minutes * 60, showSeconds: false)}");
        // Each player is in one of the first kind, each fleet in one of the other.
        Follow(static () => TournamentManager.Instance.divisionDesignDict.Values.OrderBy(static design => design.DivisionType != DivisionType.Individual)
            .ThenBy(static design => design.MinRank).ToArray(), divisions => rewardList.Show([
                new ListPart<DivisionDesign>("Captains".Translate(), Array.FindAll(divisions, static design => design.DivisionType == DivisionType.Individual)),
                new ListPart<DivisionDesign>("Fleets".Translate(), Array.FindAll(divisions, static design => design.DivisionType != DivisionType.Individual))]));
    }

    private void OpenShop() => CloseMenu(static () => TournamentRewardShopMenuPanel.Open());
}
