using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Competition;

public sealed class GlobalTaskTests
{
    [Fact]
    public void What_a_player_does_counts_for_all_captains_together_and_the_others_go_on_by_the_clock()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(4, server);
        Player other = Player.AtHome(4, server);
        int before = Progress(other);
        player.Do(static own => TaskBook.Count(own, ObjectiveType.TravelSystemCount, 7));
        Assert.Equal(before + 7, Progress(other));
        other.Clock.Move(TimeSpan.FromHours(3));
        Assert.InRange(Progress(other), before + 8, before + 100);
    }

    [Fact]
    public void Whoever_forgot_the_reward_of_last_month_gets_it_once_by_letter()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(4, server);
        player.Do(static own => TaskBook.Of(own));
        player.Clock.Move(TimeSpan.FromDays(31));
        for (int i = 0; i < 2; i++) player.Do(static own => TaskBook.Of(own));
        Assert.Single(player.All<OvMessage>(), static letter => letter.MessageString == "A Very Long Postal Route: it is still yours.");
    }

    private static int Progress(Player player) => (int)player.Ask("/TaskService/ListAllTaskDesigns2").Descendants("TaskDesign")
        .Single(static task => (string?)task.Attribute("TaskCategory") == "Global").Attribute("GlobalProgress")!;
}
