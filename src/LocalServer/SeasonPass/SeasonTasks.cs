using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// The season's tasks for a day. Each has a place in the player's list, where another one can take its turn: games show what stands
/// there by the place's number.
/// </summary>
internal static class SeasonTasks
{
    private const string NewDay = "A new day has begun, and it has brought its own tasks.";
    private const string NoneLeft = "You have changed your mind often enough for today.";

    /// <summary>Puts the tasks of the day in their places. True when yesterday's stood there.</summary>
    public static bool BeginDay(Player player)
    {
        if (player.ShipIfAny == null || SeasonBook.Running(player.World) is not { } season) return false;
        OvTask[] places = Places(player);
        int count = Of(player.World, season, TaskCategory.BattlePassDaily).Count();
        if (places.Length >= count && places.All(place => TaskBook.IsBegun(player, place, player.Now.Date))) return false;
        bool isNew = false;
        foreach ((int i, TaskDesign task) in Draw(player, season).Take(count).Index())
        {
            if (i < places.Length && TaskBook.IsBegun(player, places[i], task.AvailableFrom)) continue;
            TaskBook.Begin(player, i < places.Length ? places[i] : new(), task);
            isNew = true;
        }
        return isNew;
    }

    /// <summary>All of the season take turns, those for another try, too. No day asks for the same thing twice.</summary>
    private static IEnumerable<TaskDesign> Draw(Player player, SeasonDesign season)
    {
        TaskDesign[] daily = [.. Of(player.World, season, TaskCategory.BattlePassDaily)];
        TaskDesign[] all = [.. daily, .. Of(player.World, season, TaskCategory.BattlePassDailyReroll)];
        int first = (int)(player.Now - Turn.Origin).TotalDays * daily.Length;
        return Enumerable.Range(first, all.Length).Select(turn => all[turn % all.Length]).Where(task => IsPossible(player, task))
            .DistinctBy(static task => task.ObjectiveType);
    }

    [Serves("/TaskService/RerollDailyTask")]
    private static Reply Change(Player player, int taskId)
    {
        if (BeginDay(player)) return Reply.No(NewDay);
        if (Array.Find(Places(player), place => place.TaskId == taskId) is not { } task) throw new Refusal(World.Missing);
        if (task.Collected) throw new Refusal("This one is done. Nobody takes it back.");
        if (player.Today.ServerTaskRerollCount >= player.World.Setting.TaskRerollMaxCount) throw new Refusal(NoneLeft);
        return Change(player, player.World.Setting.TaskRerollCost, [task]);
    }

    [Serves("/TaskService/RerollDailyTasks")]
    private static Reply ChangeAll(Player player)
    {
        if (BeginDay(player)) return Reply.No(NewDay);
        OvTask[] left = [.. Places(player).Where(static place => !place.Collected)];
        if (left.Length == 0) throw new Refusal("You have already completed all Daily Tasks for the day.");
        if (player.Today.ServerTaskRerollCount >= SeasonRules.MostRerollsOfAll) throw new Refusal(NoneLeft);
        return Change(player, player.World.Setting.PriceOfRerollingAll(Places(player).Length - left.Length), left);
    }

    private static Reply Change(Player player, int price, OvTask[] tasks)
    {
        if (SeasonBook.Running(player.World) is not { } season) throw new Refusal(World.Missing);
        HashSet<int> seen = [.. Places(player).Select(static place => place.TaskDesignId)];
        // Some ships can do few of those for another try, and would get less than was paid for.
        TaskDesign[] others = [.. Others(TaskCategory.BattlePassDailyReroll), .. Others(TaskCategory.BattlePassDaily)];
        // What has to stay as it is costs nothing.
        player.Pay(new(CurrencyType.Ridudiv, price * Math.Min(others.Length, tasks.Length) / tasks.Length));
        foreach ((OvTask task, TaskDesign other) in tasks.Zip(others)) TaskBook.Begin(player, task, other);
        return new(player.Change(static user => user.ServerTaskRerollCount++));

        TaskDesign[] Others(TaskCategory category)
        {
            TaskDesign[] possible = [.. Of(player.World, season, category)
                .Where(design => !seen.Contains(design.TaskDesignId) && IsWithinReach(player, design))];
            Random.Shared.Shuffle(possible);
            return possible;
        }
    }

    /// <summary>Nobody pays for a task that their ship can't do yet, or not today any more.</summary>
    private static bool IsWithinReach(Player player, TaskDesign design) => IsPossible(player, design) && design.ObjectiveType switch
    {
        ObjectiveType.CollectFloatingRidudiv =>
            design.ObjectiveAmount <= player.World.Setting.ProBonoLimit - player.Today.ServerFreeRidudivReceivedToday,
        ObjectiveType.WinDailyMissions => design.ObjectiveAmount <= MissionsLeft(player),
        ObjectiveType.RecruitCrew => player.Today.ServerDrawsUsedToday < DrawPrices.DrawsADay(player.World.Setting, player.Membership),
        _ => true,
    };

    /// <summary>How often the day's missions can still be begun from home.</summary>
    private static int MissionsLeft(Player player) => player.World.Tables.All<MissionDesign>()
        .Where(mission =>
            !mission.IsLocked && !MissionOffers.IsBoundToStar(mission) && MissionOffers.IsOpen(mission, player.Get<OvUser>(), player.Now))
        .Sum(static mission => Math.Max(0, mission.MaxAttemptsPerDay - mission.Attempts));

    private static bool IsPossible(Player player, TaskDesign design) => design.ObjectiveType switch
    {
        ObjectiveType.Train => player.Ship.HasRoomOfType(RoomType.Training),
        ObjectiveType.RecycleItemCount => player.All<OvResearch>().Fulfill(ItemUsage.RecyclingResearch),
        ObjectiveType.RecruitCrew => !CrewPlaces.IsFull(player.Ship),
        ObjectiveType.LevelUpCrew => player.Ship.Characters.Any(member =>
            !member.IsBorrowedCrew && CrewLevels.HasLevelsLeft(member, player.Ship)),
        ObjectiveType.SuccessfulSales => MarketRules.Places(player.Get<OvUser>()) > 0,
        _ => true,
    };

    private static OvTask[] Places(Player player) =>
        [.. player.All<OvTask>()
            .Where(task =>
                player.World.Tables.Find<TaskDesign>(task.TaskDesignId)?.TaskCategory is TaskCategory.BattlePassDaily
                or TaskCategory.BattlePassDailyReroll)];

    private static IEnumerable<TaskDesign> Of(World world, SeasonDesign season, TaskCategory category) =>
        world.Tables.All<TaskDesign>().Where(design => design.SeasonDesignId == season.SeasonDesignId && design.TaskCategory == category);
}
