using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Competition;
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
        player.Do(static own => TaskBook.Count(own, TaskOf(own).ObjectiveType, 7));
        Assert.Equal(before + 7, Progress(other));
        other.Clock.Move(TimeSpan.FromHours(3));
        Assert.InRange(Progress(other), before + 8, before + 400);
    }

    [Fact]
    public void Whoever_forgot_the_reward_of_last_month_gets_it_once_by_letter()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(4, server);
        string name = player.See(static own =>
        {
            TaskBook.Of(own);
            return TaskOf(own).Name;
        });
        player.Clock.Move(TimeSpan.FromDays(31));
        Assert.NotEqual(name, player.See(static own => TaskOf(own).Name));
        for (int i = 0; i < 2; i++) player.Do(static own => TaskBook.Of(own));
        Assert.Single(player.All<OvMessage>(), letter => letter.MessageString == $"{name}: it is still yours.");
    }

    /// <summary>That of the month.</summary>
    private static TaskDesign TaskOf(LocalServer.Player player) => player.World.Tables.All<TaskDesign>()
        .Single(task => task.TaskCategory == TaskCategory.Global && task.IsOpen(player.Now));

    private static int Progress(Player player)
    {
        int open = player.See(static own => TaskOf(own).TaskDesignId);
        return (int)player.Ask("/TaskService/ListAllTaskDesigns2").Descendants("TaskDesign")
            .Single(task => (int?)task.Attribute("TaskDesignId") == open).Attribute("GlobalProgress")!;
    }
}
