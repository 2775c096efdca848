using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.Competition.Leagues;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Social.Friends;
using Orvane.Game.Social.News;
using Orvane.Model.Rules.Fleets;

namespace Orvane.Game.Competition.Starlog;

/// <summary>One past battle: how it went, what it brought, and what the player can do about it.</summary>
public sealed partial class StarlogMenuItem : ListRow<StarlogEntry>
{
    public Button replayButton = null!, inspectButton = null!, shareButton = null!, revengeButton = null!;

    private Image background = null!, infoIcon = null!, challengeResultIcon = null!;
    private Text infoText = null!, resultText = null!, mineralText = null!, gasText = null!, supplyText = null!, trophyText = null!,
        starText = null!;
    private SceneObject buttonsPanel = null!, resultPanel = null!, mineralResults = null!, gasResults = null!, supplyResults = null!,
        trophyResults = null!, starResults = null!;

    public OvBattle OvBattle => Record.Battle;

    /// <summary>The battle can be shown as it was. Some players shouldn't see battles on which game and server don't agree.</summary>
    private bool CanBeWatched =>
        OvBattle.RandomSeed != 0 && (OvBattle.BattleType == BattleType.Friendly || OvBattle.ClientOutcomeType == OvBattle.ServerOutcomeType
            || !FeatureManager.disableDesyncReplay || !Configuration.Instance.IsProdEnvironment || My.User.IsAdmin);

    public void SetBattleLog(OvBattle thisBattle, bool showButtons, bool showTime, bool showTrophyRewardsOnly, bool hasDefeatWins) =>
        Show(new(thisBattle, showButtons, showTime, showTrophyRewardsOnly, hasDefeatWins), null);

    /// <summary>Says how long ago it was.</summary>
    protected override void Start() =>
        Follow(() => Record.ShowsTime ? (int)(My.Now - OvBattle.BattleDate).TotalMinutes : 0,
            _ => ShowSentence());

    protected override void Fill(StarlogEntry record)
    {
        mineOutCome = MineOutComeEnum.None;
        placeText = "";
        foreach (Button button in new[] { replayButton, inspectButton, shareButton, revengeButton }) button.Object.Active = true;
        ShowFrame();
        StarlogSummary summary = ShowSentence();
        challengeResultIcon.Object.Active = summary.Badge != null;
        if (summary.Badge != null) challengeResultIcon.SetPicture(SpriteManager.GetSpriteByKey(summary.Badge));
        Show(summary.Loot);
        buttonsPanel.Active = infoIcon.Object.Active = record.ShowsButtons;
        shareButton.Interactable = CanBeWatched;
        replayButton.Interactable = true;
        inspectButton.Interactable = HasHome(OvBattle.IsOwnAttack ? OvBattle.DefendingOvUser : OvBattle.AttackingOvUser);
        revengeButton.Interactable = OvBattle.CanBeRevenged;
        if (record.IsOfRegionalLeague) IsShowButton(false);
    }

    /// <summary>Opponents of missions and challenges were there for that fight only.</summary>
    private static bool HasHome(OvUser? opponent) => opponent is not { UserType: UserType.Mission };

    private StarlogSummary ShowSentence()
    {
        StarlogSummary summary = StarlogSummary.Of(OvBattle, Record.HasDefeatWins);
        string age = "{0} ago".Translate(SharedManager.Instance.TimeSince(OvBattle.BattleDate));
        infoText.Value = (Record.ShowsTime ? $"{age}: {summary.Sentence}" : summary.Sentence) + placeText;
        return summary;
    }

    private void ShowFrame()
    {
        bool isLost = OvBattle.IsOwnAttack ? OvBattle.OutcomeType == OutcomeType.DefenderWon
            : OvBattle.IsOwnDefence && OvBattle.OutcomeType == OutcomeType.AttackerWon;
        bool isRevenge = OvBattle.BattleType == BattleType.PVPRevenge;
        SharedManager.Instance.SetSpriteKey(Object,
            OvBattle.IsStarBattle ? "TourBattleStarlog" : isLost ? "BattleLogLose" : "chatTextBox", nativeSize: false, ImageMode.Sliced);
        background.Object.Active = OvBattle.IsStarBattle || isRevenge;
        background.SetImageSprite(SpriteManager.GetSpriteByKey(OvBattle.IsStarBattle ? "TourBattleStarlogBg" : "RevengeBattleStarlogBg"),
            nativeSize: false, imageType: OvBattle.IsStarBattle ? ImageMode.Tiled : ImageMode.Sliced);
        infoIcon.SetPicture(Badge());
    }

    private SpriteDesign? Badge()
    {
        if (OvBattle.IsStarBattle) return SpriteManager.GetSpriteByKey("GxyTournamentIcon");
        if (OvBattle.LeagueType == LeagueType.Legendary) return SpriteManager.GetSpriteByKey("PvP_Badge_Legend");
        OvLeague? league = My.User.OvLeague;
        return (league?.LeagueId == OvLeague.Highest ? LeagueManager.Instance.GetBehindLeagueFromLeague(league) : league)?.LogoSprite;
    }

    private void Show(StarlogLoot? loot)
    {
        bool all = !Record.ShowsTrophiesOnly;
        bool[] lines =
        [
            Show(mineralResults, mineralText, all ? loot?.Show(loot.Minerals) : null),
            Show(gasResults, gasText, all ? loot?.Show(loot.Gas) : null),
            Show(supplyResults, supplyText, all ? loot?.Show(loot.Supplies) : null),
            Show(trophyResults, trophyText, loot?.Show(loot.Trophies)),
            Show(starResults, starText, all ? loot?.Show(loot.Score) : null),
        ];
        resultPanel.Alpha = lines.Contains(true) ? 1 : 0;
        // There it would take room from the sentence for nothing.
        resultPanel.Active = lines.Contains(true) || !Record.IsOfRegionalLeague;
        resultText.Value = loot?.Title ?? "";
    }

    private static bool Show(SceneObject line, Text amount, string? text)
    {
        line.Active = text != null;
        amount.Value = text ?? "";
        return text != null;
    }

    /// <summary>To the page on which this line stands.</summary>
    private static Action? WayBack => LadderMenuPanel.WayBack ?? AnnouncementsMenuPanel.WayBack;

    private void ViewReplay()
    {
        if (!CanBeWatched)
        {
            AlertController.ShowAlert("Replay Unavailable".Translate(), "This battle is not available for replay.".Translate());
            return;
        }
        replayButton.Interactable = false;
        bool isOfLeague = OvBattle.BattleType == BattleType.NewLeague;
        if (isOfLeague) ReportLeagueReplay();
        InspectSceneController.Enter(new BattlePlan
        {
            replayId = OvBattle.BattleId,
            isChinaLeague = isOfLeague,
            WayBack = WayBack,
        });
    }

    private void InspectShip()
    {
        inspectButton.Interactable = false;
        InspectSceneController.Enter(new BattlePlan
        {
            inspectedUserId = OvBattle.IsOwnAttack ? OvBattle.DefendingUserId : OvBattle.AttackingUserId,
            WayBack = WayBack,
        });
    }

    private void Revenge() => HullCheck.Then(SeekRevenge);

    private void SeekRevenge()
    {
        revengeButton.Interactable = false;
        InspectSceneController.Enter(new BattlePlan
        {
            battleType = BattleType.PVPRevenge,
            RevengeOvBattle = OvBattle,
            WayBack = WayBack,
        });
    }

    private void ShareReplay()
    {
        if (My.User.IsMember())
            Object.GetAbove<LadderMenuPanel>()?.shareReplayControlPanel.CellClickedWithBattleReplay(OvBattle, replayButton.Object);
        else if (FriendLists.Mutual.Any()) ShareReplayFriendPanel.Open(OvBattle);
        else AlertController.ShowAlert("No Friends Available".Translate(),
            "You have no available friends to share this replay with!".Translate());
    }
}
