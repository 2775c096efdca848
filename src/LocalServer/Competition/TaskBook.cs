using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.BattleReports;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.LocalServer;

/// <summary>
/// What players are asked to do at present, and how far they are. Whoever answers a request that somebody may be asked for says so:
/// <code>TaskBook.Count(player, ObjectiveType.UpgradeRooms);</code>
/// </summary>
internal static class TaskBook
{
    /// <summary>
    /// All tasks of the player. Those of a new day, week or season begin; what was reached before can still be collected, also by somebody
    /// who is no member any more.
    /// </summary>
    public static List<OvTask> Of(Player player)
    {
        // Their crews have tasks of their own.
        if (player.IsStarbase) return [];
        SeasonTasks.BeginDay(player);
        int season = SeasonBook.Running(player.World)?.SeasonDesignId ?? 0;
        Dictionary<int, OvTask> held = player.All<OvTask>().DistinctBy(static task => task.TaskDesignId)
            .ToDictionary(static task => task.TaskDesignId);
        foreach (OvTask task in held.Values) Expire(player, task);
        IEnumerable<TaskDesign> designs = player.World.Tables.All<TaskDesign>()
            .Where(design => IsListed(design, season, player.Now) && IsFor(design, player));
        foreach (TaskDesign design in designs)
        {
            OvTask task = held.GetValueOrDefault(design.TaskDesignId) ?? new();
            if (task.TaskId != 0 && IsBegun(player, task, design.AvailableFrom)) continue;
            // The fleet hands out what was left before its members begin anew.
            if (design.TaskCategory == TaskCategory.Fleet) FleetTasks.Of(player);
            Begin(player, task, design);
        }
        return player.All<OvTask>()
            .FindAll(task =>
                player.World.Tables.Find<TaskDesign>(task.TaskDesignId) is not { } design
                || design.IsDone(task.ProgressValue) || IsFor(design, player));
    }

    /// <summary>
    /// What wasn't collected in time is gone for good, also when the same task has come again since. But all captains together get there
    /// each month, also for whoever didn't look in its last days: their reward comes by letter. So does one that could still be collected
    /// when new tasks have changed all turns.
    /// </summary>
    private static void Expire(Player player, OvTask task)
    {
        if (task.Collected || player.World.Tables.Find<TaskDesign>(task.TaskDesignId) is not
                { TaskCategory: TaskCategory.Standard or TaskCategory.Competition or TaskCategory.Global } design
            || player.Find<TaskRound>(task.TaskId)?.At(design.AvailableFrom, player.Now) is not { } begin) return;
        bool isOver = begin + (design.PurgeDate - design.AvailableFrom) <= player.Now;
        bool isGlobal = design.TaskCategory == TaskCategory.Global;
        if (!isOver && (isGlobal || begin == design.AvailableFrom || !design.IsDone(task.ProgressValue))) return;
        if (!isOver || isGlobal) Inbox.Deliver(player, $"\"{design.Name}\": it is still yours.", design.RewardString);
        // Until it comes again, the player reads that it has expired.
        else if (begin >= design.AvailableFrom) return;
        task.Collected = true;
        player.Save(task);
    }

    /// <summary>Begins the task anew, however far it was.</summary>
    public static void Begin(Player player, OvTask task, TaskDesign design)
    {
        task.TaskDesignId = design.TaskDesignId;
        task.UserId = player.Id;
        task.ProgressValue = 0;
        task.Collected = false;
        player.Save(task);
        player.Save(new TaskRound { TaskRoundId = task.TaskId, Begin = design.AvailableFrom });
    }

    /// <summary>
    /// Whether the player is at the task since then. After the clock was put back one counts for the turn that it shows now, not for all
    /// until it comes there again. When it was only behind for a visit, the task goes on where it was.
    /// </summary>
    public static bool IsBegun(Player player, OvTask task, DateTime since)
    {
        if (player.Find<TaskRound>(task.TaskId) is not { } round || round.At(since, player.Now) < since) return false;
        DateTime earlier = round.Begin > since ? since : default;
        if (round.Earlier != earlier)
        {
            round.Earlier = earlier;
            player.Save(round);
        }
        return true;
    }

    /// <summary>The player has done something, or so much of it. Less than nothing takes back what was called off.</summary>
    /// <param name="end">When it was done, if nobody saw it: it also counts for what was asked for at that time.</param>
    public static void Count(Player player, ObjectiveType deed, int amount = 1, DateTime? end = null)
    {
        if (!HasTasks(player)) return;
        Diary.NoteDeed(player, deed, amount, end);
        Change(player, deed, (_, progress) => progress + amount, end);
        FleetTasks.Count(player, deed, amount);
        GlobalTasks.Count(player, deed, amount);
    }

    /// <summary>Whoever is bought, or comes along with what is bought, counts as recruited.</summary>
    public static void CountHired(Player player, params IEnumerable<OvResourceGroup> goods)
    {
        if (goods.Any(static part => part.resourceType == CurrencyType.Character)) Count(player, ObjectiveType.RecruitCrew);
    }

    /// <summary>Counts a fight against another captain. Whatever isn't won ends a row of wins.</summary>
    public static void CountBattle(Player player, bool isWon)
    {
        if (isWon) Count(player, ObjectiveType.WinPVPBattles);
        if (HasTasks(player)) Change(player, ObjectiveType.WinPVPBattlesInARow, (_, progress) => isWon ? progress + 1 : 0);
    }

    /// <summary>Some tasks ask for what happened in a battle, whichever it was.</summary>
    public static void CountReport(Player player, BattleReport report)
    {
        if (HasTasks(player))
            Change(player, ObjectiveType.BattleReport,
                (design, progress) => progress + Math.Max(0, report.EvalInt(design.ObjectiveArgument)));
    }

    /// <summary>False in the league's games, where nothing is earned, and for made-up captains.</summary>
    private static bool HasTasks(Player player) => player.League == 0 && player.Find<OvUser>(player.Id) != null;

    private static void Change(Player player, ObjectiveType deed, Func<TaskDesign, int, int> change, DateTime? end = null)
    {
        foreach (OvTask task in Of(player))
        {
            if (player.World.Tables.Find<TaskDesign>(task.TaskDesignId) is not { } design || design.ObjectiveType != deed
                || !IsOpen(design, player, end) || task.Collected && !design.IsBattlePassTask) continue;
            // What may yet be called off counts on beyond the goal.
            int most = deed == ObjectiveType.UpgradeRooms ? int.MaxValue : design.ObjectiveAmount;
            // A newer game may ask for more or less of the season's task: who had its points keeps them, who has done enough gets them.
            if (design.IsBattlePassTask ? task.Collected && most < int.MaxValue : task.ProgressValue >= most) continue;
            int progress = Math.Clamp(change(design, task.ProgressValue), 0, most);
            if (progress == task.ProgressValue && progress < most) continue;
            task.ProgressValue = progress;
            bool wasCollected = task.Collected;
            // Season points wait for nobody to collect them, and go as they came.
            task.Collected = design.IsBattlePassTask && design.IsDone(progress);
            player.Save(task);
            if (task.Collected == wasCollected) continue;
            foreach (OvResourceGroup reward in design.RewardItems)
                if (task.Collected) player.Receive(reward, Rest.Comes);
                else if (reward.resourceType == CurrencyType.PassPoints) SeasonBook.GivePoints(player, -reward.quantity);
        }
    }

    private static bool IsFor(TaskDesign design, Player player)
    {
        OvUser user = player.Get<OvUser>();
        return (!design.IsForMembers || user.IsVIP) && FleetTasks.CanBeDone(player.World, design, user.AllianceId);
    }

    /// <summary>The season's tasks are for those who can see them, and give way to those of the next day.</summary>
    private static bool IsOpen(TaskDesign design, Player player, DateTime? end) => design.IsBattlePassTask
        ? design.IsOpen(player.Now) && player.Ship.ShipDesign?.ShipLevel >= Constant.MinShipLevelForSeason
        : design.IsOpen(player.Now) || end is { } then && design.IsOpen(then);

    /// <summary>The season's tasks are listed from its first day, also when they begin later.</summary>
    private static bool IsListed(TaskDesign design, int season, DateTime now) => design.TaskCategory == TaskCategory.BattlePassSeason
        ? design.SeasonDesignId == season
        : design is { IsBattlePassTask: false, IsThemeType: false } && design.IsOpen(now);
}
