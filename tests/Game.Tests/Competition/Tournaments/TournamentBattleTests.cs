/*
 * Enters the tournament from its battle menu, as a member of a fleet who looks for an opponent and
 * as a fleet that reads its standing. The phase depends on the date, so both tests move the
 * player's clock to a day in March before the game is opened.
 */
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Tournaments;

public sealed class TournamentBattleTests
{
    private const int Fleet = 7;

    [Fact]
    public void A_member_of_a_fleet_looks_for_an_opponent_in_the_finals()
    {
        HomeVisit visit = new(shipLevel: 5, prepare: static player =>
        {
            // Counting from next year keeps the move forward, whatever today is. It comes first
            // because the join date below is taken from the moved clock: twenty days before 28
            // March is 8 March.
            player.Clock.Move(new DateTime(player.Now.Year + 1, 3, 28) - player.Now);
            OvUser user = player.Get<OvUser>();
            user.AllianceId = Fleet;
            user.AllianceMembership = AllianceMembership.Ensign;
            user.AllianceJoinDate = player.Now.AddDays(-20);
            player.Save(user);
            player.Change<OvShip>(static ship => ship.Hp = 100);
        });
        Bench game = visit.Game;
        game.ShowPanel("TournamentBattleMenuPanel");
        game.PutGiftAside();
        game.Run(1);
        game.Click("TournamentBattleMenuPanel(Clone)/joinButton");
        game.Run(0.5f);
        // The question may or may not come up, so it is answered only if it is there.
        if (game.IsShown("Yes")) game.Click("Yes");
        game.RunUntilShown("matchmakingStartBattleButton");
        Assert.True(visit.Player.All<OvBattle>().Single().IsStarBattle);
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);
    }

    /// <summary>It has risen to two others, so there are more in its division than at first.</summary>
    [Theory]
    [InlineData(10, "Dog Watch", "28")]
    [InlineData(28, "Dog Watch, place 3", "22")]
    public void A_fleet_reads_its_place_in_the_division_that_it_has_come_to(int day, string place, string next)
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(5, server, RoomType.Council);
        player.Clock.Move(new DateTime(player.Now.Year + 1, 3, day) - player.Now);
        player.Found("Wet Paint");
        // The division is changed on the server after the fleet is founded and before the game
        // starts, so the client loads it with division 3. On the 10th only the division's name is
        // expected, on the 28th also the place.
        player.Do(static own =>
        {
            OvAlliance fleet = own.World.Get<OvAlliance>(own.Get<OvUser>().AllianceId);
            fleet.DivisionDesignId = 3;
            own.World.Save(fleet);
        });
        Bench game = player.PlayAboard();
        game.ShowPanel("TournamentBattleMenuPanel");
        game.Settle(1);
        Assert.Equal((place, next), (game.TextOf("placeText"), game.TextOf("rewardCountTexts")));
    }
}
