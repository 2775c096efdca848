using Orvane.Game.Regional.League.Entrance;
using Orvane.Game.Regional.League.Ranks;
using Orvane.Game.Regional.LiveOps.Rewards;

namespace Orvane.Game.Regional.League.Season;

/// <summary>The player in the league: how a season goes or went, the rules, and the last battles. Each for one of the games.</summary>
public sealed class ChinaLeagueMainExtendPanel : MenuPanel
{
    private const int Season = 0, Rules = 1, Battles = 2;

    private static readonly string[] titles = ["我的赛事", "赛事规则", "战斗记录"];

    private Tabs tabs = null!;
    private Dropdown gameChoice = null!, seasonChoice = null!;
    private Text playerNameText = null!, playerShipText = null!, electricArcAndStarDrillText = null!, currMatchTitleText = null!,
        leagueHelpText = null!, placeText = null!;
    private ChinaLeagueRankRewardPagePanel placeRewards = null!;
    private Image headIcon = null!;
    private SceneObject leagueRewardPanel = null!, placeRewardPanel = null!, leagueBrawlRewardPanel = null!;
    private LeagueGradeBar gradeBar = null!;
    private LeagueStatistics statistics = null!;
    private LeagueStages stages = null!;
    private LeagueWins wins = null!;
    private RewardCells luckyRewards = null!;
    private LeagueBattles battles = null!;
    private bool isOpenBrawlPanel;

    /// <summary>The season of the ladder that the game has fetched, and now shows.</summary>
    private int currLeagueSeason;

    private static ChinaLeagueManager League => ChinaLeagueManager.Instance;

    private ChinaLeagueDataBase? Game => League.chinaLeagueDataList.ElementAtOrDefault(gameChoice.Value);
    private int[] Seasons => [.. LeagueSeasonTab.Numbers(Game?.Season ?? 0).Reverse()];
    private bool IsLadder => Game is not { GameType: ChinaLeagueGameType.BrawlGame };

    /// <summary>Each game begins with its running season.</summary>
    public void ChangeLeagueGameType()
    {
        LoadLeagueSeasonSelectItem();
        if (Game is { } game && game.Season != currLeagueSeason) ShowSeason(game.Season);
        else ShowPage(tabs.Page);
    }

    public void LeagueSeasonSelectButtonClicked()
    {
        int chosen = Seasons.ElementAtOrDefault(seasonChoice.Value);
        if (IsLadder && chosen != currLeagueSeason) ShowSeason(chosen);
    }

    public void OpenBrawlRanks() => LeagueMenus.OpenBrawlRanks();

    protected override void Start()
    {
        foreach (ChinaLeagueDataBase game in League.chinaLeagueDataList)
            gameChoice.Options.Add(new(game.SeasonName ?? "",
                Stage.Sprites.Find(game.GameType == ChinaLeagueGameType.BrawlGame ? "ui/icon/battle" : "ui/icon/trophy")));
        currLeagueSeason = Game?.Season ?? 0;
        LoadLeagueSeasonSelectItem();
        tabs.Changed = ShowPage;
        ShowPage(Season);
        Follow(() => placeRewards.Current + 1, arena => placeText.Value = "Most honor in arena {0}".Translate(arena));
        Follow(static () => (League.ChinaLeagueMainData?.StarDiamond ?? 0, League.ChinaLeagueMainData?.ElectricArc ?? 0),
            purse => electricArcAndStarDrillText.Value = "星钻：{0}   电弧：{1}".Translate(purse.Item1, purse.Item2));
    }

    /// <summary>Past seasons are only known for the ladder.</summary>
    private void ShowSeason(int number) => LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueUserInfo, number, () =>
    {
        currLeagueSeason = number;
        ShowFetched();
    }, ShowFetched);

    /// <summary>The choice tells what is shown, also when another season couldn't be had.</summary>
    private void ShowFetched()
    {
        if (!this.Exists()) return;
        seasonChoice.Value = Array.IndexOf(Seasons, currLeagueSeason);
        ShowPage(tabs.Page);
    }

    /// <summary>Lists the running season last.</summary>
    private void LoadLeagueSeasonSelectItem()
    {
        seasonChoice.Options.Clear();
        foreach (int number in Seasons) seasonChoice.Options.Add(new("{0}(第{1}期)".Translate(Game?.SeasonName, number)));
        seasonChoice.Value = Array.IndexOf(Seasons, currLeagueSeason);
    }

    private void ShowPage(int page)
    {
        titleText!.Value = titles[page].Translate();
        seasonChoice.Object.Active = page == Season && IsLadder;
        switch (page)
        {
            case Season: UpdateMyEventPanel(); break;
            case Rules: leagueHelpText.Value = ChinaLeagueHelpPanel.RulesOf(Game?.GameType ?? ChinaLeagueGameType.LeagueGame); break;
            case Battles: battles.Load(Game?.GameType ?? ChinaLeagueGameType.LeagueGame); break;
        }
    }

    private void UpdateMyEventPanel()
    {
        OvUser user = My.User;
        playerNameText.Value = user.Name;
        playerShipText.Value = "Lv.{0} {1}".Translate(user.ShipDesign?.ShipLevel, user.ShipDesign?.ShipDesignName);
        headIcon.SetPicture(user.CaptainCharacterDesign?.ProfileSprite);
        leagueRewardPanel.Active = placeRewardPanel.Active = IsLadder;
        leagueBrawlRewardPanel.Active = !IsLadder;
        if (League.ChinaLeagueUserInfo?.leagueAllInfo is { } info) gradeBar.Show(info);
        if (IsLadder) ShowLadder();
        else if (isOpenBrawlPanel) ShowBrawl();
        else LeagueMenus.Fetch(ChinaLeagueDataType.RequestChinaLeagueBrawlUserInfo, 0, () =>
        {
            isOpenBrawlPanel = true;
            if (this.Exists() && !IsLadder) ShowBrawl();
        });
    }

    private void ShowLadder()
    {
        if (League.ChinaLeagueUserInfo is not { leagueAllInfo: { } info } shown) return;
        ChinaLeagueWinAchievementDesign[] won = shown.winAchievementInfo?.InfoList ?? [];
        statistics.Show(info.UserInfo, won);
        stages.Show(shown.battleAchievementInfo?.InfoList ?? [], info.UserInfo?.AttackCount ?? 0);
        wins.Show(won, currLeagueSeason == Game?.Season);
        luckyRewards.Show(shown.LuckyRewardS);
        bool isRanked = info.NewRanking > 0 && info.NewRanking <= League.ChinaLeagueMainData?.LeagueSetting?.RankItemCount;
        TellPlace(isRanked ? "擂台名次：第{0}擂台第一名".Translate(info.NewRanking) : "未上榜".Translate());
    }

    private void ShowBrawl()
    {
        ChinaLeagueBrawlUserInfo? info = League.ChinaLeagueBrawlUserInfo;
        statistics.Show(info?.UserInfo);
        TellPlace(info is { Ranking: > 0 } ? "第{0}名".Translate(info.Ranking) : "未上榜".Translate());
    }

    private void TellPlace(string place) =>
        currMatchTitleText.Value = "当前赛事：{0} 第{1}期 排名：{2}".Translate(Game?.SeasonName, IsLadder ? currLeagueSeason : Game?.Season, place);
}
