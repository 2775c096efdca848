/*
 * Shows the month's tournament in tabs for rules and rewards, with a timeline of its phases, and
 * leads to the shop. ShowMenu picks the first tab by the phase. Start sets up the followers that
 * keep labels, arrow, news, picture and the list of divisions up to date, each on its own values,
 * so a change in one doesn't rewrite the others. In the last phase it also asks for the rankings,
 * and the list is refreshed when the player's own ranks change.
 */
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Net.Transport;
using Orvane.Game.Social;

namespace Orvane.Game.Competition.Tournaments;

/// <summary>The month's tournament: how far it is, its rules, and what each division can win.</summary>
public sealed class DivisionTournamentMenuPanel : TabbedMenuPanel
{
    /// <summary>
    /// These are the tab indexes that ShowTab gets. Shop has no page here, so it must stay apart
    /// from the two that the base class shows.
    /// </summary>
    private const int Rules = 0, Rewards = 1, Shop = 2;

    /// <summary>How far the time that is left stands from the arrow.</summary>
    private const float TimeDistance = 34;

    /// <summary>The names of the phases, in their order.</summary>
    public Text[] phaseLabels = [];

    private SceneObject phaseArrow = null!;
    private Text phaseArrowText = null!, shopTabText = null!, rulesText = null!;
    private Image rulesImage = null!;
    private ScrollList rewardList = null!;

    private static Setting Settings => SettingsManager.Instance.settings;

    public override void ShowMenu()
    {
        base.ShowMenu();
        ShowTab(TournamentManager.Instance.IsLastTournamentPhase ? Rewards : Rules, playSound: false);
    }

    public override void ShowTab(int tabIndex, bool playSound)
    {
        // The shop is a menu of its own: this one closes and the shop opens from the callback,
        // without the base class changing tabs.
        if (tabIndex != Shop)
        {
            base.ShowTab(tabIndex, playSound);
            return;
        }
        if (playSound) SoundManager.Instance.PlaySound("RoomSelection.ogg");
        CloseMenu(static () => TournamentRewardShopMenuPanel.Open());
    }

    protected override void Start()
    {
        if (TournamentManager.Instance.IsLastTournamentPhase) AskForPlaces();
        Follow(static () => (My.User.UserRanking, My.User.AllianceRanking), _ => rewardList.Refresh());
        Follow(static () => My.User.Points, points => shopTabText.Value = points.ToWholeString());
        Follow(static () => TournamentManager.Instance.CalculateCurrentPhase(), phase =>
        {
            // Phases count from 1 and labels from 0, so phase 2 lights phaseLabels[1]. A phase
            // without a label leaves them all dim.
            for (int i = 0; i < phaseLabels.Length; i++)
                phaseLabels[i].Color = i + 1 == (int)phase ? new(1, 0.8f, 0.3f) : new(0.55f, 0.6f, 0.7f);
        });
        // Whole minutes are followed, so text and arrow move once a minute: 125 seconds become 2
        // and are shown as 120.
        Follow(static () => TournamentManager.Instance.TimeRemainingTillTournamentEnd / 60, minutes =>
        {
            phaseArrowText.Value = SharedManager.Instance.ConvertTimeToString(minutes * 60, showSeconds: false);
            float share = TournamentTimeline.ShareAt(My.Now, Settings.TournamentFinalDuration);
            // Both anchors get the same point, so the arrow moves along the line without being
            // stretched.
            phaseArrow.Box.AnchorMin = phaseArrow.Box.AnchorMax = new(share, 0);
            // On the side where there is room.
            bool isLate = share > 0.5f;
            // At a share of 0.7 the text stands 34 to the left of the arrow and is aligned right,
            // so it grows away from the arrow and not over it.
            phaseArrowText.Box.Offset = new(isLate ? -TimeDistance : TimeDistance, 0);
            phaseArrowText.Align = new(isLate ? 1 : 0, 0.5f);
        });
        Follow(static () => SettingsManager.Instance.liveOps?.TournamentNews ?? "", news => rulesText.Value = news);
        Follow(static () => Settings.TournamentSpriteId, picture =>
        {
            // A picture id of 0 means there is none, and the image is hidden.
            rulesImage.Object.Active = picture != 0;
            rulesImage.SetPicture(SpriteManager.Instance.GetSpriteById(picture));
        });
        // Each player is in one of the first kind, each fleet in one of the other.
        Follow(static () =>
            TournamentManager.Instance.divisionDesignDict.Values.OrderBy(static design => design.DivisionType != DivisionType.Individual)
            .ThenBy(static design => design.MinRank).ToArray(), divisions => rewardList.Show([
                new ListPart<DivisionDesign>("Captains".Translate(),
                    Array.FindAll(divisions, static design => design.DivisionType == DivisionType.Individual)),
                new ListPart<DivisionDesign>("Fleets".Translate(),
                    Array.FindAll(divisions, static design => design.DivisionType != DivisionType.Individual))]));
    }

    /// <summary>In the finals, asks what the player would get.</summary>
    private void AskForPlaces()
    {
        // The fleets are asked for each time this runs, the players only if their rankings haven't
        // been updated yet.
        AllianceManager.Instance.DownloadAllianceLeaderboards(0, 100, null);
        if (!LadderManager.Instance.PlayerRankingsUpdated)
            LadderManager.Instance.GetPlayerRankings(null);
    }
}
