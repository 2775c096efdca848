using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store;

public sealed class RidudivExchangeTests
{
    private readonly Bench bench = Benches.Shipped();

    [Fact]
    public void A_repair_that_the_server_refuses_costs_nothing_and_mends_nothing()
    {
        // The server knows of less ridudiv than the game.
        Player player = Player.AtHome();
        player.Change<OvUser>(static user => user.Credits = 0);
        player.Change<OvShip>(static hull => hull.Hp = 3);
        Bench game = player.Play();
        OvMainShip ship = new() { Hp = 3, ConvertedHp = 300, InitialHP = 300 };
        bool isRefused = false;
        game.Do(() =>
        {
            ShipManager.Instance.ResetPlayerShip(ship);
            My.User.Credits = 50;
            ShipManager.Instance.RepairShip(20.ToRidudivObject(), ended => isRefused = !ended.Succeeded);
        });
        game.Settle();
        Assert.True(isRefused);
        Assert.Equal((50, 3, 300, 300), (game.Ask(static () => My.Purse.Ridudiv), ship.Hp, ship.ConvertedHp, ship.InitialHP));
    }

    [Fact]
    public void A_player_with_too_little_ridudiv_reads_how_much_is_missing()
    {
        My.User.Credits = 50;
        RidudivExchange.ConvertRidudivToResource(100.ToGasObject(), 80.ToRidudivObject(), null, ignoreServerCall: true);
        bench.Run(0.5f);
        Assert.Equal("Not enough Ridudiv", bench.TextOf("title"));
        Assert.Contains("30 more Ridudiv", bench.TextOf("content"));
        Assert.Equal(50, My.Purse.Ridudiv);
    }

    [Theory]
    [InlineData(24, null)]
    [InlineData(25, "it will hold 100 in 4 days")]
    [InlineData(101, "it will hold 200 in 9 days")]
    public void Who_is_sent_to_the_bank_reads_how_long_they_wait_for_what_they_lack(int lacking, string? wait)
    {
        string told = new HomeVisit().Ask(() =>
        {
            // That day's deal gives 24 for the 20 that are in the till.
            (My.User.CreationDate, My.User.RidudivFromTill) = (My.Now, -20);
            return Till.TellOfWait(lacking);
        });
        if (wait == null) Assert.Empty(told);
        else Assert.Contains(wait, told);
    }
}
