using Orvane.Game.Competition.Leagues;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Leagues;

public sealed class PromotionTests
{
    [Fact]
    public void A_new_league_arrives_on_the_captains_card_too()
    {
        HomeVisit visit = new();
        visit.Ask(static () =>
            My.User.Trophy = LeagueManager.Instance.GetLeagueList().Max(static league => league.MinTrophy));
        visit.Do(() => visit.Game.Stage.Platform.Prefs.Set(LeagueLevelUpController.STORE_KEY, 1));
        visit.Game.Run(8);
        visit.Do(static () => Assert.Equal(My.User.OvLeague, CaptainCard.Instance!.leaguePlayerInfo.upgradeToLeague));
    }
}
