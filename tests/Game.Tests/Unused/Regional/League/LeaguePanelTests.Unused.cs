using System.Globalization;
using Orvane.Game.Regional.League;
using Orvane.Game.Regional.League.Entrance;

namespace Orvane.Game.Tests.Regional.League;

public sealed partial class LeaguePanelTests
{
    [Fact]
    public void A_pool_of_prizes_grows_before_the_players_eyes_up_to_its_maximum()
    {
        visit.Do(static () =>
        {
            ChinaLeagueData ladder = ChinaLeagueManager.Instance.ChinaLeagueMainData!.LeagueSetting!;
            ladder.TotalPoolRidudivAdd = 100;
            ladder.TotalPoolIntervalSecond = 60;
            ladder.TotalPoolRidudivMax = 200;
            ladder.DayIncStopTimeSecond = 86399;
            ChinaLeagueMainPanel.Open(new LeagueVisit(LeaguePanelEntranceEnum.None, static _ => { }));
        });
        Home.Run(90);
        Assert.InRange(Pool(), 145, 155);
        Home.Run(60);
        Assert.Equal(200, Pool());

        float Pool() => float.Parse(Home.TextOf("totalPoolRiduDivText"), CultureInfo.InvariantCulture);
    }
}
