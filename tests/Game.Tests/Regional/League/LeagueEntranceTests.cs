using Orvane.Game.Engine.Menus;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Regional.League.Home;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.League;

namespace Orvane.Game.Tests.Regional.League;

public sealed class LeagueEntranceTests
{
    [Theory]
    [InlineData(ChinaLeagueGameType.None, false)]
    [InlineData(ChinaLeagueGameType.LeagueGame, true)]
    [InlineData(ChinaLeagueGameType.BrawlGame, true)]
    public void A_way_into_the_league_that_ends_early_leaves_the_player_at_home_and_able_to_act(ChinaLeagueGameType game, bool isTold)
    {
        HomeVisit visit = new();
        Bench home = visit.Game;
        home.Game.Do(() => LeagueEntrance.Instance!.LoadShipList(game));
        home.Run(1);
        Assert.Equal(isTold, visit.Ask(() => AlertController.IsAnyAlertOpen));
        if (isTold) home.Press(Key.Escape);
        home.Run(1);
        home.Click("optionsButton");
        home.Run(1);
        Assert.True(visit.Ask(() => MenuPanelController.IsMenuPanelOpen));
    }
}
