using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What a fleet does together in a month. Neighbors do their part by the
/// clock; what players do comes on top, and their fleet hears of it at once.
/// </summary>
internal static class FleetTasks
{
    /// <summary>
    /// How much of the goal neighbors reach in a month, in hundredths: some fleets get there alone, most need the player.
    /// </summary>
    private const int LeastAlone = 50, SpreadAlone = 70;

    public static List<AllianceTask> Of(Player player) => player.Get<OvUser>() is { AllianceId: var fleet } user && user.IsMember()
        ? [.. Open(player.World).Where(design => CanBeDone(player.World, design, fleet)).Select(design => Now(player.World, design, fleet))]
        : [];

    public static void Count(Player player, ObjectiveType deed, int amount)
    {
        OvUser user = player.Get<OvUser>();
        if (!user.IsMember()) return;
        World world = player.World;
        foreach (TaskDesign design in Open(world).Where(design => design.ObjectiveType == deed))
        {
            AllianceTask task = Now(world, design, user.AllianceId);
            if (design.IsDone(task.ProgressValue)) continue;
            task.ProgressValue = Math.Clamp(task.ProgressValue + amount, 0, design.ObjectiveAmount);
            world.Save(task);
            world.PushTask(ChannelNames.OfFleet(user.AllianceId), task);
        }
    }

    /// <summary>Whoever leaves the fleet takes along what it has reached with them.</summary>
    public static void HandOut(Player leaver)
    {
        Dictionary<int, int> reached = Of(leaver).ToDictionary(static task => task.TaskDesignId, static task => task.ProgressValue);
        foreach (OvTask own in TaskBook.Of(leaver))
        {
            if (own.Collected || !reached.TryGetValue(own.TaskDesignId, out int progress) || !own.CanCollect(progress)) continue;
            own.Collected = true;
            leaver.Save(own);
            TaskDesign design = leaver.World.Get<TaskDesign>(own.TaskDesignId);
            Inbox.Deliver(leaver, $"\"{design.Name}\": it is still yours.", design.RewardString);
        }
    }

    private static IEnumerable<TaskDesign> Open(World world) =>
        world.Tables.All<TaskDesign>().Where(design => design.TaskCategory == TaskCategory.Fleet && design.IsOpen(world.CurrentTime));

    /// <summary>Supplies are given to a starbase. Whoever has no fleet may soon be in one that has any.</summary>
    public static bool CanBeDone(World world, TaskDesign design, int fleet) =>
        design.ObjectiveType != ObjectiveType.DonateSupplyCount || fleet == 0 || KeptFleets.StarbaseOf(world, fleet) != 0;

    /// <summary>The task with what neighbors have done since the last look. Each month it begins anew.</summary>
    private static AllianceTask Now(World world, TaskDesign design, int fleet)
    {
        AllianceTask task = world.All<AllianceTask>(fleet).Find(task => task.TaskDesignId == design.TaskDesignId)
            ?? new() { TaskDesignId = design.TaskDesignId, AllianceId = fleet };
        // The clock was behind for a visit.
        if (world.Find<TaskRound>(task.AllianceTaskId)?.Begin is { } last && last > task.UpdateDate && last <= world.CurrentTime)
        {
            task.UpdateDate = last;
            world.Save(task);
        }
        bool isNew = task.UpdateDate < design.AvailableFrom;
        if (isNew) BeginMonth(world, design, task);
        return NeighborsHelp(world, task, design, design.AvailableFrom, world.CurrentTime) || isNew ? world.Save(task) : task;
    }

    /// <summary>
    /// The clock was put back, and neighbors go on from now. Until when they had helped stays noted: it may only be behind for a visit.
    /// </summary>
    public static void TurnBack(World world, AllianceTask task)
    {
        if (task.UpdateDate <= world.CurrentTime) return;
        if (world.Find<TaskRound>(task.AllianceTaskId) is not { } round || round.Begin < task.UpdateDate)
            world.Player(task.AllianceId).Save(new TaskRound { TaskRoundId = task.AllianceTaskId, Begin = task.UpdateDate });
        task.UpdateDate = world.CurrentTime;
    }

    /// <summary>Whoever didn't collect what the fleet has reached in the last month in which anybody looked gets it by letter.</summary>
    private static void BeginMonth(World world, TaskDesign design, AllianceTask task)
    {
        DateTime last = new(task.UpdateDate.Year, task.UpdateDate.Month, 1);
        if (task.AllianceTaskId != 0) NeighborsHelp(world, task, design, last, last.AddMonths(1));
        if (world.Find<TaskRound>(task.AllianceTaskId) is { } round) world.Delete(round);
        bool wasReached = design.IsDone(task.ProgressValue);
        task.ProgressValue = 0;
        task.UpdateDate = design.AvailableFrom;
        if (!wasReached) return;
        foreach (Player member in Members.Of(world, task.AllianceId).Where(FleetRanks.IsMember).Select(user => world.Player(user.Id)))
            if (member.All<OvTask>().Find(own => own.TaskDesignId == design.TaskDesignId) is { Collected: false } own
                && member.Find<TaskRound>(own.TaskId)?.At(design.AvailableFrom, world.CurrentTime) == last)
                Inbox.Deliver(member, $"\"{design.Name}\": it is still yours.", design.RewardString);
    }

    /// <summary>Adds what neighbors have done for the month's task since the last look. False when that is nothing.</summary>
    private static bool NeighborsHelp(World world, AllianceTask task, TaskDesign design, DateTime month, DateTime now)
    {
        OvUser[] neighbors = [.. Members.Neighbors(world, task.AllianceId)];
        int done = design.ObjectiveType switch
        {
            // The list of members shows how much each has given and lent, so the task counts the same gifts and loans.
            ObjectiveType.DonateSupplyCount => NeighborGifts.Between(world, task.AllianceId, task.UpdateDate, now),
            ObjectiveType.DonateCrew => neighbors.Sum(member =>
                LoanAnswers.CountByNeighbor(member.Id, Later(member.AllianceJoinDate, task.UpdateDate), now)),
            _ => DoneBy(now) - DoneBy(task.UpdateDate),
        };
        if (done <= 0) return false;
        task.ProgressValue = Math.Min(design.ObjectiveAmount, task.ProgressValue + done);
        task.UpdateDate = now;
        return true;

        // New members have done nothing yet, and few do less than many. The tables' fleets get by with those they have.
        int DoneBy(DateTime moment)
        {
            double days = neighbors.Sum(member => Math.Max(0, (moment - Later(member.AllianceJoinDate, month)).TotalDays));
            int usual = world.Tables.Find<Fleet>(task.AllianceId) == null ? Recruits.Invited : Math.Max(1, neighbors.Length);
            int alone = LeastAlone + Almanac.Draw(SpreadAlone, task.AllianceId, design.TaskDesignId, month.Month, month.Year);
            return (int)(days / usual / (month.AddMonths(1) - month).TotalDays * alone / 100 * design.ObjectiveAmount);
        }

        static DateTime Later(DateTime one, DateTime other) => one > other ? one : other;
    }
}
