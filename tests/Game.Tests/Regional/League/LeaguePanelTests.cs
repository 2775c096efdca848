using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Entrance;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Regional.League;

public sealed partial class LeaguePanelTests : IClassFixture<SharedRegion>
{
    private readonly RestartingServer server;
    private readonly HomeVisit visit;

    public LeaguePanelTests(SharedRegion region)
    {
        server = region.Server;
        visit = new(4, server: server);
        visit.Do(() =>
            ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData, null, "0", isautoClose: true));
        visit.Game.Settle();
    }

    private Bench Home => visit.Game;

    [Fact]
    public void Whoever_chooses_a_game_signs_up_once_and_is_taken_there()
    {
        List<ChinaLeagueGameType> entered = [];
        int ridudiv = visit.Player.Get<OvUser>().Credits;
        visit.Do(() => ChinaLeagueNewMainPanel.Open(entered.Add));
        Home.Run(1);
        Home.Click("gameButton");
        // The question goes, and the menu stays.
        Home.Press(Key.Escape);
        Home.Run(1);
        Assert.False(Home.IsShown("confirmButton"));
        Home.Click("gameButton");
        Home.Click("confirmButton");
        Home.Settle(1);
        Assert.Equal((ridudiv - 20, ridudiv - 20, "20"),
            (visit.Player.Get<OvUser>().Credits, visit.Ridudiv, Home.TextOf("electricArcText")));
        Home.ClickThrough("enterButton", "gameButton");
        Assert.Equal([ChinaLeagueGameType.LeagueGame, ChinaLeagueGameType.LeagueGame], entered);
        Assert.False(visit.Ask(() => AlertController.IsAnyAlertOpen));
    }

    [Fact]
    public void Who_has_too_small_a_ship_reads_the_price_and_that_it_will_not_do_instead_of_a_way_to_the_bank()
    {
        HomeVisit newcomer = new(2, server: server, prepare: static player => player.Change<OvUser>(static user => user.Credits = 1));
        newcomer.Do(() => ChinaLeagueManager.Instance.RequestChinaLeagueInfo(ChinaLeagueDataType.ChinaLeagueMainData, _ =>
            ChinaLeagueNewMainPanel.Open(static (ChinaLeagueGameType _) => { }), "0", isautoClose: true));
        newcomer.Game.Settle(1);
        newcomer.Game.Click("gameButton");
        Assert.Contains("20 ridudiv", newcomer.Game.TextOf("signUpContentText"), StringComparison.Ordinal);
        newcomer.Game.Click("confirmButton");
        newcomer.Game.Settle(1);
        Assert.Equal("Only ships of level 3 and above can join.", newcomer.Game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void Who_lacks_the_ridudiv_reads_how_long_the_banks_till_still_fills()
    {
        visit.Do(static () =>
        {
            (My.Purse.Ridudiv, My.User.RidudivFromTill) = (1, 10_000);
            ChinaLeagueNewMainPanel.Open(static (ChinaLeagueGameType _) => { });
        });
        Home.Run(1);
        Home.ClickThrough("gameButton", "confirmButton");
        Assert.Contains("Its till is still filling up", Home.TextOf("OptionPanel(Clone)/content"), StringComparison.Ordinal);
    }

    [Fact]
    public void The_players_season_shows_what_waits_and_gives_it()
    {
        visit.Player.JoinLeague(Home);
        visit.Player.See(static owner =>
        {
            LocalServer.Campaign campaign = owner.All<LocalServer.Campaign>()
                .Find(static one => one.GameType == ChinaLeagueGameType.LeagueGame)!;
            campaign.WonArenaIds = [3, 5];
            (campaign.AttackCount, campaign.Arcs) = (10, 50);
            return owner.Save(campaign);
        });
        visit.Do(() => LeagueMenus.OpenMyEvent());
        Home.Settle(1);
        Home.Click("claimAllButton");
        Home.Settle(0.1f);
        Assert.Contains("Diamonds: 60", Home.TextOf("electricArcAndStarDrillText"));
        Assert.Equal([3, 5],
            visit.Player.See(static owner =>
                owner.All<LocalServer.Campaign>().Find(static one => one.GameType == ChinaLeagueGameType.LeagueGame)!.TakenArenaIds));
        Assert.False(visit.Ask(() => Home.Named("claimAllButton").Get<Runtime.Button>()!.Interactable));
        Choose("seasonChoice", 1);
        Assert.Contains("season 2", Home.TextOf("currMatchTitleText"));
        Choose("gameChoice", 1);
        Assert.Contains("season 3", Home.TextOf("currMatchTitleText"));
        Assert.Equal("Regular", Home.TextOf("currentRankName"));
        Choose("gameChoice", 0);
        Assert.Equal((true, "The Long Ladder (season 3)"),
            (Home.TextOf("currMatchTitleText").Contains("season 3"),
                visit.Ask(() => Home.Named("seasonChoice").GetBelow<Runtime.Text>()!.Value)));
        Home.Click("battlesTab");
        Home.Settle();
        Assert.True(Home.IsShown("noBattlesText"));

        void Choose(string choice, int option)
        {
            visit.Do(() => Home.Named(choice).Get<Runtime.Dropdown>()!.Value = option);
            Home.Settle(0.1f);
        }
    }
}
