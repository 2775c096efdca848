using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Competition;

public sealed class TaskTests
{
    /// <summary>The same task comes again after twelve days.</summary>
    [Theory]
    [InlineData(7, true)]
    [InlineData(12, false)]
    [InlineData(14, false)]
    public void A_reward_can_be_collected_for_a_week_after_its_day(int days, bool isThere)
    {
        Player player = Player.AtHome(4);
        int id = player.See(static own =>
        {
            TaskDesign design = own.World.Tables.All<TaskDesign>()
                .First(task => task.TaskCategory == TaskCategory.Standard && task.IsOpen(own.Now));
            OvTask task = TaskBook.Of(own).Single(task => task.TaskDesignId == design.TaskDesignId);
            task.ProgressValue = design.ObjectiveAmount;
            own.Save(task);
            return design.TaskDesignId;
        });
        player.Clock.Move(TimeSpan.FromDays(days));
        Assert.Equal(isThere, player.Ask("/TaskService/CollectTaskCompletion", ("taskDesignId", id)).Refusal() == null);
    }
}
