using Orvane.Game.Competition.Leagues;
using Orvane.Game.Home.Scene.Status;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Leagues;

public sealed class PromotionTests
{
    private const string Announcement = "LeagueLevelUp(Clone)";

    private readonly HomeVisit visit = new();

    public PromotionTests()
    {
        visit.Ask(static () =>
            My.User.Trophy = LeagueManager.Instance.Leagues.Max(static league => league.MinTrophy));
        visit.Do(() => visit.Game.Stage.Platform.Prefs.Set(LeagueLevelUpController.STORE_KEY, 1));
    }

    [Fact]
    public void A_click_on_the_announcement_ends_it()
    {
        visit.Game.RunUntilShown(Announcement);
        Assert.Equal(0, visit.Game.Named("bonuses").Alpha);
        visit.Game.Run(2);
        Assert.Equal(1, visit.Game.Named("bonuses").Alpha);
        visit.Game.Click(Announcement);
        Assert.False(visit.Game.IsShown(Announcement));
    }

    [Fact]
    public void A_new_league_arrives_on_the_captains_card_too()
    {
        visit.Game.Run(8);
        visit.Do(static () => Assert.Equal(My.User.OvLeague, CaptainCard.Instance!.leaguePlayerInfo.upgradeToLeague));
    }
}
