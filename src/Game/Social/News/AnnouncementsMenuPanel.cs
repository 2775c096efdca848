/*
 * Fills the news screen from state that other managers already hold: the day's live settings,
 * tournaments, seasons, situations, the login summary and past battles. ShowMenu drives it all: it
 * sets the main news, then has InitializeNewsContent add one log line for each condition that
 * holds, and UpdateStarlog one line per attack suffered. Each news line is created from a template
 * and words itself, so this class decides whether a line appears and AnnouncementsMenuNewsLog what
 * it says. ShowMenu ends by opening the what's-new pages on top when there are some whose latest
 * index differs from the stored one.
 */
using Orvane.Game.Adventure;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Starlog;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Transport;
using Orvane.Game.Regional.Channel;
using Orvane.Game.SeasonPass;
using Orvane.Game.Settings.News;
using Orvane.Game.Store.Offers;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Social.News;

/// <summary>What is new in the game, and what has happened since the player was here.</summary>
public sealed class AnnouncementsMenuPanel : MenuPanel
{
    /// <summary>
    /// DaysAhead is the window for both the tournament and the next season.
    /// </summary>
    private const int MostBattles = 25, DaysAhead = 7;

    private static readonly PerRun<bool> isSeen = new();

    private SceneObject newsPrimaryPanel = null!, newsExtrasPanel = null!, noticePanel = null!, saleBanner = null!, starlogList = null!,
        whatsNewButton = null!;
    private Image newsShotImage = null!;
    private Text newsText = null!;
    private SalePanel salePanel = null!;
    private Template newsLogTemplate = null!, starlogTemplate = null!;

    /// <summary>Since the game was started.</summary>
    public static bool alreadySeenThisSession { get => isSeen.Value; set => isSeen.Value = value; }

    /// <summary>Leads to the log when it is open now; else there is none.</summary>
    internal static Action? WayBack => AnnouncementsMenuPanel.Shown == null ? null : static () => AnnouncementsMenuPanel.Open();

    /// <summary>
    /// Read anew at each use, so no copy of the settings is kept between openings.
    /// </summary>
    private static LiveOps Today => SettingsManager.Instance.liveOps;

    public override void ShowMenu()
    {
        base.ShowMenu();
        newsPrimaryPanel.Active = Today.News.Length > 0;
        newsText.Value = WhatsNewCell.FormatDescriptionString(Today.News);
        newsShotImage.SetPicture(SpriteManager.Instance.GetSpriteById(Today.NewsSpriteId));
        InitializeNewsContent();
        UpdateStarlog();
        Follow(static () => My.Place.Standing.ActsInFleet && Today.SaleType == SaleType.FleetGift && SaleNotice.TellsOfSale,
            isForFleet => saleBanner.Active = isForFleet, 1);
        // The watched value is just title and goods joined, or an empty text without a notice. The
        // action ignores it and reads the notice again, so the sale panel must cope with null.
        Follow(static () => SaleNotice.Today is { } notice ? notice.Title + notice.Goods : "", _ => salePanel.Show(SaleNotice.Today), 1);
        // Must precede the count below, which decides both whether the button shows and whether
        // the pages open by themselves.
        WhatsNewMenuPanel.SetInfoItemsFromNewsDesigns();
        whatsNewButton.Active = PagedMenuPanel.infoItemsDictionary.Count > 0;
        alreadySeenThisSession = true;
        // With nothing stored the preference reads as -1, so any last index from 0 up counts as
        // unseen.
        bool hasSeenAll = SettingsManager.Instance.GetNewsLastIndex() == Stage.Platform.Prefs.GetInt(WhatsNewMenuPanel.SeenKey, -1);
        // Without the way back, closing them leaves the log to be read.
        if (whatsNewButton.Active && !hasSeenAll) WhatsNewMenuPanel.Open()?.ToggleBackButton(false);
    }

    public override void HandleClose()
    {
        GameHooks.Current.ReportStep(BuriedPointEnum.CloseAnnouncement);
        base.HandleClose();
    }

    public void WhatsNewButtonClicked() => WhatsNewMenuPanel.Open(NewsPage.First);

    private void InitializeNewsContent()
    {
        // There is no lower bound: a start seven days off or less passes, and so does one already
        // past, which lets the line go on to count down to the end.
        if (TournamentManager.Instance.TournamentStartDate <= My.Now.AddDays(DaysAhead)) Add().ShowTournamentCalender();
        SeasonManager seasons = SeasonManager.Instance;
        // Either the current season began on the player's own calendar day, or the next one starts
        // after this moment and within seven days. The first test compares local dates, the second
        // exact moments. A missing season makes its test false.
        if (seasons.CurrentActiveSeasonDesign?.FromDate.OnTheWall().Date == My.Now.OnTheWall().Date
            || seasons.NextSeasonDesign is { } next && next.FromDate > My.Now && next.FromDate <= My.Now.AddDays(DaysAhead))
            Add().ShowBattlePassCalender();
        IEnumerable<Situation> situations = SituationManager.Instance.GetActiveSituations()
            .TakeWhile(static situation => situation.SituationDesign?.ChangeType != ChangeType.AddSpeedCharge);
        foreach (Situation situation in situations)
            if (situation is { SituationCategory: 0, SituationDesign: { } design }) Add().ShowGlobalSituation(design);
        if (My.Place.Standing.HasCareer)
        {
            // The hull line needs a current design, a prospect for its level and a design to
            // upgrade to. If one is missing only this line drops out; the rankings still follow.
            if (My.Ship.ShipDesign is { } own && Prospects.After(own.ShipLevel) is { } prospect
                && ShipManager.Instance.GetUpgradeShipDesignFromShipDesignId(own.ShipDesignId) is { } hull)
                Add().ShowNextHull(hull, prospect);
            Add().ShowRankings();
        }
        if (FeatureManager.showNewPlayers && SettingsManager.Instance.settings.NewUserCount > 0) Add().ShowNewPlayers();
        // The tests below use the returned summary, whereas the lines take their numbers from
        // LoginSummary.Current, so the two have to agree.
        LoginSummary summary = LoginSummary.CalculateSummaries();
        if (summary.totalTrainingCompletedCrews > 0) Add().ShowTrainingLogs();
        if (summary.totalSoldItems > 0) Add().ShowMarketLogs();
        if (summary.totalMiningDronesCompleted > 0) Add().ShowMiningLogs();

        // Each call puts a new line on the panel at once, so call it only after the condition has
        // been checked and fill the result straight away.
        AnnouncementsMenuNewsLog Add() => newsLogTemplate.Create<AnnouncementsMenuNewsLog>(newsExtrasPanel);
    }

    /// <summary>Tells who came by with guns while the player was away.</summary>
    private void UpdateStarlog()
    {
        // The limit goes to the lookup and the filter runs on its result: if 25 battles come back
        // and 3 are friendly, 22 are listed.
        OvBattle[] battles =
            [.. BattleManager.Instance.GetPvPBattlesFromDate(My.User.PreviousLastLoginDate,
                defendingOnly: true, MostBattles)
                .Where(static battle =>
                    battle.BattleType != BattleType.Friendly && battle.OutcomeType is not (OutcomeType.Waiting or OutcomeType.Processing))];
        noticePanel.Active = battles.Length > 0;
        foreach (OvBattle battle in battles)
        {
            bool isLegendary = battle.LeagueType == LeagueType.Legendary;
            StarlogMenuItem line = starlogTemplate.Create<StarlogMenuItem>(starlogList);
            line.SetBattleLog(battle, showButtons: true, showTime: true, isLegendary, isLegendary);
            // A fleet is told of battles from the ladder; friends from here, too.
            line.shareButton.Object.Active = !My.User.IsMember();
        }
    }
}
