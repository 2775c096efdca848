using Orvane.Game.Regional.Channel;

namespace Orvane.Game.Regional.League.Entrance;

/// <summary>The card of one of the league's games.</summary>
public sealed class ChinaLeagueModelItem : ListRow<ChinaLeagueDataBase>
{
    private Text titleText = null!, seasonText = null!, timeText = null!, battleText = null!;
    private SceneObject leaguePicture = null!, brawlPicture = null!, shine = null!;

    public void RankButtonClicked()
    {
        if (Record.GameType != ChinaLeagueGameType.LeagueGame)
        {
            LeagueMenus.OpenBrawlRanks();
            return;
        }
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueRanking);
        LeagueMenus.OpenHonorRanks();
    }

    public void OnClickHelpButton()
    {
        BaseChannelSDK.Instance.ReportBuriedPoint(BuriedPointEnum.ClickLeagueRules);
        ChinaLeagueHelpPanel.Open(Record.GameType);
    }

    protected override void Start() => Follow(() => (Record.IsOpenNow(), Record.HasJoined(), Left: Record.TimeLeft()), now =>
    {
        (shine.Active, bool hasJoined, timeText.Value) = now;
        battleText.Value = (hasJoined ? "进入赛事" : "报名").Translate();
    });

    protected override void Fill(ChinaLeagueDataBase game)
    {
        bool isLeague = game.GameType == ChinaLeagueGameType.LeagueGame;
        leaguePicture.Active = isLeague;
        brawlPicture.Active = !isLeague;
        Object.Name = titleText.Value = game.SeasonName ?? "";
        seasonText.Value = "第{0}期".Translate(game.Season);
    }
}
