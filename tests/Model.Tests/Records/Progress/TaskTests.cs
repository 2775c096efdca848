using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Records.Progress;

public sealed class TaskTests
{
    private readonly TestWorld world = new();

    [Theory]
    [InlineData(TaskCategory.Standard, 10, 0, null, 0, false, true, true)]
    [InlineData(TaskCategory.Standard, 9, 0, null, 0, false, false, true)]
    [InlineData(TaskCategory.Standard, 10, 0, null, 0, true, false, false)] // collected
    [InlineData(TaskCategory.Standard, 10, 0, null, 40, false, true, true)] // over, but in the days of grace
    [InlineData(TaskCategory.Standard, 9, 0, null, 40, false, false, false)]
    [InlineData(TaskCategory.Standard, 10, 0, null, 99, false, false, false)] // too late
    [InlineData(TaskCategory.Global, 0, 10, null, 0, false, true, true)]
    [InlineData(TaskCategory.Fleet, 10, 0, null, 0, false, false, true)] // the fleet hasn't begun
    [InlineData(TaskCategory.Fleet, 0, 0, 10, 0, false, true, true)]
    public void A_reward_is_ready_when_those_who_share_the_task_are_done(TaskCategory category, int own, int global,
        int? fleet, int day, bool isCollected, bool isCollectable, bool isAvailable)
    {
        DateTime start = world.Now.AddDays(-1);
        world.Settings = new() { GracePeriod = 30 };
        world.Ship = new OvMainShip { AllianceId = 2 };
        world.With(5,
            new TaskDesign
            {
                TaskCategory = category,
                ObjectiveAmount = 10,
                GlobalProgress = global,
                AvailableFrom = start,
                AvailableTo = start.AddDays(20),
            });
        if (fleet is { } progress) world.With(1, new AllianceTask { TaskDesignId = 5, AllianceId = 2, ProgressValue = progress });
        world.Now = start.AddDays(day).AddHours(1);

        OvTask task = new() { TaskDesignId = 5, ProgressValue = own, Collected = isCollected };
        Assert.Equal((isCollectable, isAvailable), (task.IsCollectable, task.IsAvailable));
    }
}
