using Orvane.Game.Competition.Ladder;
using Orvane.Game.Settings.Players;

namespace Orvane.Game.Tests.Competition.Ladder;

public sealed class RankingTests
{
    [Theory]
    [InlineData(1, 8, "Top 12%")]
    [InlineData(3, 8, "Top 38%")]
    [InlineData(5, 10, "Bottom 51%")]
    [InlineData(12, 10, "Bottom 1%")]
    [InlineData(1, 1000, "Top 1%")]
    [InlineData(7, 0, "Top 1%")]
    public void The_rank_is_told_as_a_share_of_those_who_play(int rank, int active, string share)
    {
        Benches.Shipped().Do(() =>
        {
            My.User.UserRanking = rank;
            LadderManager.Instance.totalUsers = 1500;
            LadderManager.Instance.totalActiveUsers = active;
            Assert.Equal($"Rank: {rank} of 1.5K ({share} of active)", LadderManager.Instance.GetPlayerRankingText());
        });
    }

    [Fact]
    public void A_rank_that_cannot_be_fetched_is_no_number()
    {
        Bench game = Player.AtHome().PlayAboard();
        game.Do(static () => FeatureManager.ApiUrl = "http://127.0.0.1:1");
        game.ShowPanel(nameof(UserProfileMenuPanel));
        game.Run(1);
        Assert.Equal("#Updating...", game.TextOf("playerRankText"));
        game.Do(static () => Assert.Equal("Rank: Updating...", LadderManager.Instance.GetPlayerRankingText()));
    }

    [Fact]
    public void The_next_start_knows_the_rank_before_it_knows_among_how_many()
    {
        Player player = Player.AtHome();
        player.Change<OvUser>(static user => user.UserRanking = 39);
        Bench game = player.Play();
        game.Do(static () => Assert.Equal((39, "Rank: Updating..."), (My.User.UserRanking, LadderManager.Instance.GetPlayerRankingText())));
    }

    [Fact]
    public void The_ladder_has_its_best_captains_first_and_knows_the_players_place()
    {
        Player equal = Player.AtHome(shipLevel: 10), player = Player.AtHome(shipLevel: 10);
        foreach (Player captain in new[] { equal, player }) captain.Change<OvUser>(static user => user.Trophy = 6000);
        Bench game = player.Play();
        bool isDrawn = false;
        game.Do(() =>
        {
            LadderManager.Instance.GetPlayerRankings(null);
            LadderManager.Instance.DownloadPlayerLeaderboards(0, 100, ended => isDrawn = ended.Succeeded);
        });
        game.Settle();
        game.Do(() =>
        {
            OvUser user = My.User;
            List<OvUser> top = LadderManager.Instance.GetTopUsers();
            Assert.True(isDrawn && LadderManager.Instance.PlayerRankingsUpdated);
            Assert.Equal(top.OrderByDescending(captain => captain.Trophy).Select(captain => captain.Id), top.Select(captain => captain.Id));
            Assert.Equal((top.FindIndex(captain => captain.Id == user.Id) + 1, top.FindIndex(captain => captain.Id == equal.Id) + 2),
                (user.UserRanking, user.UserRanking));
            Assert.Contains(top, captain => captain.Id <= 60 && captain.Trophy > 1000);
        });
        game.Skip(TimeSpan.FromHours(1));
        game.Do(() => Assert.False(LadderManager.Instance.PlayerRankingsUpdated));
    }
}
