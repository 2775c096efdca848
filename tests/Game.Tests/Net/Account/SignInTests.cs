using Orvane.Game.Net.Account;

namespace Orvane.Game.Tests.Net.Account;

public sealed class SignInTests
{
    private readonly List<Outcome> heard = [];

    [Fact]
    public void A_new_player_becomes_a_captain_with_a_ship_and_what_new_captains_get()
    {
        Player player = Player.New();
        Bench game = player.Play();
        string name = $"Pim {Guid.NewGuid().ToString()[..8]}";
        game.Do(() => UserManager.Instance.CreateRoleRequest(heard.Add, (int)GenderType.Female, (int)RaceType.White, name, 201));
        game.Settle();
        Assert.True(Assert.Single(heard).Succeeded);
        OvUser user = player.Get<OvUser>();
        Assert.Equal((name, 5, 238), (user.Name, user.Credits, user.CaptainCharacterDesignId));
        Assert.Equal((name, 201), (player.Get<OvShip>().ShipName, player.Get<OvShip>().ShipDesignId));
        Assert.Equal([1000, 1500], player.All<OvItem>().Where(item => item.ItemDesignId is 2 or 3).Select(item => item.Quantity));
    }

    [Fact]
    public void A_taken_name_leads_to_a_free_one_and_no_captain_begins_twice()
    {
        Player first = Player.New();
        Player second = Player.New();
        string name = $"Pam {Guid.NewGuid().ToString()[..8]}";
        foreach ((Player player, string wanted, int ship, string message) in new[]
        {
            (first, name, 101, ""),
            (first, $"{name}a", 101, "You have a ship already."),
            (second, name.ToUpperInvariant(), 301,
                $"Somebody else is called {name.ToUpperInvariant()}. {name.ToUpperInvariant()} 2 is free."),
            (second, "Beatrix Moss", 301, "Somebody else is called Beatrix Moss. Beatrix Moss 2 is free."),
            (second, $"{name} 2", 104, "This ship isn't for new captains. Please choose another one."),
            (second, "<b>", 301, "A name has letters, digits, blanks, hyphens, apostrophes and periods. Please leave out the others."),
            (second, $"{name} 2", 301, ""),
        })
        {
            Bench game = player.Play();
            game.Do(() => UserManager.Instance.CreateRoleRequest(heard.Add, (int)GenderType.Male, (int)RaceType.Asian, wanted, ship));
            game.Settle();
            Assert.Equal(message, heard[^1].Message);
        }
    }

    [Fact]
    public void No_day_begins_twice_whatever_the_clock_does()
    {
        Player player = Player.AtHome(shipLevel: 3);
        player.Play();
        player.Change<OvUser>(static user => user.ServerDrawsUsedToday = 3);
        (int, int) before = Count();
        foreach (int days in (int[])[-1, 1])
        {
            player.Clock.Move(TimeSpan.FromDays(days));
            player.Play();
            Assert.Equal(before, Count());
        }
        player.Clock.Move(TimeSpan.FromDays(1));
        player.Play();
        Assert.NotEqual(before, Count());

        (int, int) Count() => (player.Get<OvUser>().ServerDrawsUsedToday,
            player.All<OvMainItem>().Single(static item => item.ItemDesignId == 3).Quantity);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(-3)]
    [InlineData(26)]
    public void The_game_goes_by_the_servers_clock_whatever_the_devices_says(int hours)
    {
        TestClock device = new();
        device.Move(TimeSpan.FromHours(hours));
        Bench game = new(TestServer.Shipped, device, typeof(SimpleManager).Assembly);
        Player player = Player.New();
        game.Do(() =>
        {
            Configuration.Begin(Deployment.At(player.Address));
            UserManager.Instance.DownloadUserLogin(heard.Add);
        });
        game.Settle();
        Assert.True(Assert.Single(heard).Succeeded);
        game.Do(() => Assert.Equal(player.Now, My.Now, TimeSpan.FromSeconds(1)));
    }

    [Fact]
    public void Whoever_comes_back_on_another_day_gets_something_once_and_hears_of_it_until_they_are_home()
    {
        Player player = Player.AtHome();
        OvItem minerals = player.All<OvMainItem>().First(item => item.ItemDesignId == 3);
        minerals.Quantity = 0;
        player.Save(minerals);
        List<string> gifts = [];
        foreach (int hours in new[] { 0, 24, 1, 72 })
        {
            player.Clock.Move(TimeSpan.FromHours(hours));
            player.Play().Game.Do(() => gifts.Add(UserManager.loginRewardsString));
        }
        // Three days bring three times as much.
        Assert.Equal(["", "mineral:235|gas:235", "mineral:235|gas:235", "mineral:940|gas:940"], gifts);
        Assert.Equal(940, player.Get<OvMainItem>(minerals.ItemId).Quantity);
    }

    [Theory]
    [InlineData(true, "Please sign in again.")]
    [InlineData(false, "The usual edition is played here. Please start the game without --regional.")]
    public async Task Nobody_gets_in_by_a_channel_that_has_not_signed_them_in(bool isRegional, string answer)
    {
        await using ChangingServer server = await ChangingServer.Start(isRegional);
        Bench game = new(TestServer.Shipped, server.Clock, typeof(SimpleManager).Assembly);
        game.Do(() =>
        {
            Configuration.Begin(Deployment.At(server.Address));
            UserManager.Instance.DownloadPlatformUserLogin(heard.Add);
        });
        game.Settle();
        Assert.Equal((answer, false), (heard.Single().Message, heard[0].Succeeded));
    }

    [Fact]
    public async Task A_hundred_new_players_can_come_at_once()
    {
        Player[] players = [.. Enumerable.Range(0, 100).Select(_ => Player.New())];
        // Each bench blocks its thread, so it needs one of its own.
        Bench[] games = await Task.WhenAll(players.Select(player =>
            Task.Factory.StartNew(player.Play, default, TaskCreationOptions.LongRunning, TaskScheduler.Default)));
        Assert.All(games, game => Assert.DoesNotContain(game.Log, line => line.Level >= LogLevel.Warning));
        Assert.Equal(players.Length, players.Select(player => player.Id).Distinct().Count());
    }
}
