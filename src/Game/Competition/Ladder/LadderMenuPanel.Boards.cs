using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Social;

namespace Orvane.Game.Competition.Ladder;

/// <summary>The best captains and fleets of the month and of the year.</summary>
public sealed partial class LadderMenuPanel
{
    private const int BoardLength = 100;

    private static readonly LadderMenuTab[] boards =
        [LadderMenuTab.TopCaptains, LadderMenuTab.TopAlliances, LadderMenuTab.TopCaptainsSeasonal, LadderMenuTab.TopAlliancesSeasonal];

    /// <summary>In the order of the boards: those of the month, then those of the year.</summary>
    public Button[] boardButtons = [];

    private Text individualCategoryTitleText = null!, seasonalCategoryTitleText = null!, ownPlaceText = null!;
    private SceneObject captainsPanel = null!, fleetsPanel = null!, boardBusy = null!;
    private ScrollList captainsList = null!, fleetsList = null!;

    private static OvUser[] Captains(bool ofYear) =>
        [.. ofYear ? LadderManager.Instance.GetTopUsersSeasonal() : LadderManager.Instance.GetTopUsers()];

    /// <summary>In the finals those in a division, also when they begin while the board is open.</summary>
    private static OvAlliance[] Fleets(bool ofYear)
    {
        if (ofYear) return [.. AllianceManager.Instance.GetTopAlliancesSeasonal()];
        List<OvAlliance> fleets = AllianceManager.Instance.GetTopAlliances();
        return !TournamentManager.Instance.IsLastTournamentPhase ? [.. fleets]
            : [.. fleets.Where(static fleet => fleet.DivisionDesignId != 0).OrderBy(static fleet => fleet.DivisionDesignId)
                .ThenByDescending(static fleet => fleet.Score)];
    }

    /// <summary>The player's place on the board, from 1; 0 when they aren't on it.</summary>
    private int OwnPlace => 1 + (captainsPanel.Active
        ? Array.FindIndex(Captains(IsOfYear), static captain => captain.Id == My.User.Id)
        : Array.FindIndex(Fleets(IsOfYear), static fleet => fleet.AllianceId == My.User.AllianceId));

    private bool IsOfYear => currentTab is LadderMenuTab.TopCaptainsSeasonal or LadderMenuTab.TopAlliancesSeasonal;

    private void DownloadBoards()
    {
        LadderManager.Instance.DownloadPlayerLeaderboards(0, BoardLength, null);
        LadderManager.Instance.DownloadPlayerLeaderboardsSeasonal(1, BoardLength, null);
        AllianceManager.Instance.DownloadAllianceLeaderboards(0, BoardLength, null);
        AllianceManager.Instance.DownloadAllianceLeaderboardsSeasonal(1, BoardLength, null);
    }

    private void FollowBoards()
    {
        Follow(static () => (My.Now.Month, My.Now.Year), date =>
        {
            individualCategoryTitleText.Value = $"{MonthNames.NameOf(date.Month)}:";
            seasonalCategoryTitleText.Value = $"{date.Year}:";
        });
        // Each month and the finals have lists of their own.
        Follow(static () => (My.Now.Month, TournamentManager.Instance.IsLastTournamentPhase), _ => DownloadBoards());
        Follow(() => Captains(IsOfYear),
            users => captainsList.Show(users.Select((user, place) => new TopCaptain(user, place + 1, IsOfYear))), ListInterval);
        Follow(() => Fleets(IsOfYear),
            fleets => fleetsList.Show(fleets.Select((fleet, place) => new TopFleet(fleet, place + 1, IsOfYear))), ListInterval);
        Follow(() => OwnPlace, place => ownPlaceText.Value = place == 0 ? "" : "Your place: {0}".Translate(place), ListInterval);
        Follow(() => captainsPanel.Active ? Captains(IsOfYear).Length == 0 : Fleets(IsOfYear).Length == 0,
            isEmpty => boardBusy.Active = isEmpty, ListInterval);
    }

    private void ShowBoard()
    {
        captainsPanel.Active = currentTab is LadderMenuTab.TopCaptains or LadderMenuTab.TopCaptainsSeasonal;
        fleetsPanel.Active = !captainsPanel.Active;
        for (int i = 0; i < boards.Length; i++) boardButtons[i].Interactable = boards[i] != currentTab;
        CurrentList!.JumpTo(0);
    }
}
