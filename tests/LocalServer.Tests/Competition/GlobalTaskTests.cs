/*
 * Plays captains through the global task of the month, whose progress is shared by the captains of
 * one server. Two tests put a pair of captains on the same server, so that one acts and the other
 * reads; the last sends a single captain away for months. Time passes only through Clock.Move.
 * TaskBook.Of is called before each long absence and again after it, because the letter about a
 * finished task is looked for only once the book has been opened.
 */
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
        // Taken from the other captain before anything is done, so that the difference is exactly
        // the 7 counted by the first one.
        int before = Progress(other);
        player.Do(static own => TaskBook.Count(own, TaskOf(own).ObjectiveType, 7));
        Assert.Equal(before + 7, Progress(other));
        other.Clock.Move(TimeSpan.FromHours(3));
        // Three hours must bring at least 1 more on top of the 7, and at most 393.
        Assert.InRange(Progress(other), before + 8, before + 400);
    }

    [Fact]
    public void The_reward_of_last_month_waits_for_a_week_and_then_comes_once_by_letter()
    {
        using RestartingServer server = new();
        Player player = Player.AtHome(4, server), other = Player.AtHome(4, server);
        // The design is kept while it is still open: TaskOf goes by the present time and gives
        // another one as soon as the month is over.
        TaskDesign task = player.See(static own =>
        {
            TaskBook.Of(own);
            return TaskOf(own);
        });
        other.Do(static own => TaskBook.Of(own));
        player.Clock.Move(task.AvailableTo - player.Now + TimeSpan.FromHours(1));
        Assert.NotEqual(task.TaskDesignId, player.See(static own => TaskOf(own).TaskDesignId));
        other.Clock.Move(task.AvailableTo - other.Now + TimeSpan.FromHours(1));
        // The other captain collects by hand within the week, so no letter may reach them later.
        Assert.Null(other.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", task.TaskDesignId)).Refusal());
        Assert.Equal((0, 0), (Letters(player), Letters(other)));
        player.Clock.Move(TimeSpan.FromDays(7));
        // The second round opens the book again and would catch a letter that is sent twice.
        for (int i = 0; i < 2; i++) Assert.Equal((1, 0), (Letters(player), Letters(other)));

        // Opens the task book first, then counts by the full text with the task's name, so that
        // other letters don't disturb the count.
        int Letters(Player captain)
        {
            captain.Do(static own => TaskBook.Of(own));
            return captain.All<OvMessage>().Count(letter => letter.MessageString == $"\"{task.Name}\": it is still yours.");
        }
    }

    /// <summary>After five months the same task has come again, also where the clock had only shown so.</summary>
    [Theory]
    [InlineData(70)]
    [InlineData(190)]
    [InlineData(70, 153)]
    public void Whoever_was_away_finds_their_part_of_what_all_have_reached(int days, int daysAhead = 0)
    {
        Player player = Player.AtHome(4);
        player.Clock.Move(TimeSpan.FromDays(daysAhead));
        player.Do(static own => TaskBook.Of(own));
        // Going back leaves the player with a record from 153 days ahead, which must neither hide
        // nor double the reward of the present task.
        player.Clock.Move(TimeSpan.FromDays(-daysAhead));
        string name = player.See(static own =>
        {
            TaskBook.Of(own);
            return TaskOf(own).Name;
        });
        player.Clock.Move(TimeSpan.FromDays(days));
        for (int i = 0; i < 2; i++) player.Do(static own => TaskBook.Of(own));
        Assert.Single(player.All<OvMessage>(), letter => letter.MessageString == $"\"{name}\": it is still yours.");
    }

    /// <summary>That of the month.</summary>
    private static TaskDesign TaskOf(LocalServer.Player player) => player.World.Tables.All<TaskDesign>()
        .Single(task => task.TaskCategory == TaskCategory.Global && task.IsOpen(player.Now));

    /// <summary>
    /// The id comes from the tables but the number from the service's reply, so what is compared is
    /// what a game would be told.
    /// </summary>
    private static int Progress(Player player)
    {
        int open = player.See(static own => TaskOf(own).TaskDesignId);
        return (int)player.Ask("/TaskService/ListAllTaskDesigns2").Descendants("TaskDesign")
            .Single(task => (int?)task.Attribute("TaskDesignId") == open).Attribute("GlobalProgress")!;
    }
}
