using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The sphere that players feed with the coins of its tasks.</summary>
internal static class SphereAnswers
{
    [Serves("/php/activity/DysonSphere-GetDesigns.json", Anonymous = true)]
    private static object List(World world)
    {
        LiveEvent live = LiveEvent.Of(world, ActivityID.DysonSphere);
        LiveRound round = LiveRound.Of(world, ActivityID.DysonSphere);
        return LiveTable.Write(world, ActivityID.DysonSphere,
            world.Tables.All<SphereLevel>().ToDictionary(static level => $"{level.SphereLevelId}", level => new
            {
                DysonSphereDesignID = $"{level.SphereLevelId}",
                Title = world.Say(live.Title),
                RewardStringUpgrade = level.GrowthRewards.Split(','),
                RewardStringMature = level.RipeRewards.Split(','),
                Level = $"{level.Level}",
                RequirementExp = $"{level.Food}",
                FromDate = $"{round.Begin:s}",
                ToDate = $"{round.End:s}",
                IconSpriteID = $"{live.IconSpriteId}",
            }));
    }

    [Serves("/php/activity/DysonSphere-GetInfo.php")]
    private static object DescribeSphere(Player player) => Show(player, Of(player));

    [Serves("/php/activity/DysonSphere-SelectLucky.php")]
    private static object ChooseElement(Player player, int argument)
    {
        Sphere sphere = Of(player);
        if (sphere.Element != 0) throw new Refusal("You have chosen already. The sphere has got used to it.");
        if (argument is < 1 or > SphereRules.Elements) throw new Refusal(World.Missing);
        sphere.Element = argument;
        return Show(player, player.Save(sphere));
    }

    /// <summary>The sphere eats all coins that the player has, and grows as often as they last.</summary>
    [Serves("/php/activity/DysonSphere-Culture.php")]
    private static object Feed(Player player)
    {
        Sphere sphere = Of(player);
        LiveStand purse = LiveStand.Of(player, ActivityID.DysonSphere);
        if (NextOf(player.World, sphere) == null) throw new Refusal("It is as large as it gets. It says thank you.");
        if (purse.Coins < 1) throw new Refusal("You have nothing that it eats. Its tasks bring some.");
        Eat(player.World, sphere, purse);
        player.Save(purse);
        return Show(player, player.Save(sphere));
    }

    [Serves("/php/activity/DysonSphere-RewardUpgrade.php")]
    private static object TakeGrowth(Player player, int argument)
    {
        if (argument == 1) throw new Refusal("Nobody is paid for a sphere that hasn't grown.");
        return TakeRewards(player, argument, static sphere => sphere.GrowthIds, static level => level.GrowthRewards);
    }

    [Serves("/php/activity/DysonSphere-RewardMature.php")]
    private static object TakeRipe(Player player, int argument) =>
        TakeRewards(player, argument, static sphere => sphere.RipeIds, static level => level.RipeRewards);

    /// <param name="visit">The player in the sphere's tasks, when that is known already.</param>
    public static object TellTasks(Player player, LiveVisit? visit = null)
    {
        visit ??= new(player, LiveForm.Of(ActivityID.DailyTasks));
        LiveStand stages = LiveStand.Of(player, ActivityID.DailyStageReward);
        return new
        {
            visit.ServerTime,
            Info = InfoOf(player, Of(player)),
            status = visit.Rows,
            stageInfo = new
            {
                curTaskCompleted = visit.TasksDone,
                TaskTotal = visit.Offers.Length,
                rewardedStage = stages.TakenIds.Select(id => $"{player.World.Get<LiveOffer>(id).Amount}"),
            },
        };
    }

    /// <summary>A sphere that has left eats what there still was for it, and leaves what it owes.</summary>
    /// <param name="past">In the round of that time.</param>
    public static string TakeLeft(Player player, DateTime past)
    {
        LiveRound round = LiveRound.Of(player, ActivityID.DysonSphere, past);
        if (player.Now < round.End
            || player.All<Sphere>().Find(sphere => sphere.Begin == round.Begin) is not { Element: > 0 } sphere) return "";
        LiveStand purse = LiveStand.Of(player, ActivityID.DysonSphere, past);
        Eat(player.World, sphere, purse);
        player.Save(purse);
        SphereLevel[] reached = [.. player.World.Tables.All<SphereLevel>().Where(level => level.Level <= sphere.Level)];
        SphereLevel[] grown = Array.FindAll(reached, level => level.Level > 0 && !sphere.GrowthIds.Contains(level.SphereLevelId));
        SphereLevel[] ripe = Array.FindAll(reached, level => !sphere.RipeIds.Contains(level.SphereLevelId));
        sphere.GrowthIds.AddRange(grown.Select(static level => level.SphereLevelId));
        sphere.RipeIds.AddRange(ripe.Select(static level => level.SphereLevelId));
        player.Save(sphere);
        return OvResourceGroup.Sum(grown.Select(static level => level.GrowthRewards)
            .Concat(ripe.Select(static level => level.RipeRewards)).Select(rewards => rewards.Split(',')[sphere.Element - 1]));
    }

    /// <summary>It grows as often as the coins last.</summary>
    private static void Eat(World world, Sphere sphere, LiveStand purse)
    {
        sphere.Food += purse.Coins;
        purse.Coins = 0;
        while (NextOf(world, sphere) is { } next && sphere.Food >= next.Food)
        {
            sphere.Food -= next.Food;
            sphere.Level++;
        }
    }

    private static object TakeRewards(Player player, int id, Func<Sphere, List<int>> takenIn, Func<SphereLevel, string> rewardsOf)
    {
        Sphere sphere = Of(player);
        SphereLevel level = player.World.Get<SphereLevel>(id);
        if (sphere.Element == 0) throw new Refusal("Please choose an element first.");
        if (level.Level > sphere.Level) throw new Refusal("The sphere isn't that large yet.");
        if (takenIn(sphere).Contains(id)) throw new Refusal("You have had this already.");
        takenIn(sphere).Add(id);
        player.Grant(rewardsOf(level).Split(',')[sphere.Element - 1], Rest.Refused);
        return Show(player, player.Save(sphere));
    }

    private static object Show(Player player, Sphere sphere) => OperatorAnswers.Tell(new
    {
        Info = InfoOf(player, sphere),
        rewardedUpgrade = sphere.GrowthIds.Select(static id => $"{id}"),
        rewardedMature = sphere.RipeIds.Select(static id => $"{id}"),
    });

    /// <summary>What the largest sphere has left over counts for nothing: it is full.</summary>
    private static object InfoOf(Player player, Sphere sphere)
    {
        SphereLevel? next = NextOf(player.World, sphere);
        int goal = (next ?? player.World.Tables.Find<SphereLevel>(sphere.Level + 1)!).Food;
        return new
        {
            UserId = player.Id,
            Exp = next == null ? goal : sphere.Food,
            MaxExp = goal,
            Coin = LiveStand.Of(player, ActivityID.DysonSphere).Coins,
            curLevel = sphere.Level,
            LuckyElements = sphere.Element,
        };
    }

    /// <summary>Null when the sphere is as large as it gets.</summary>
    private static SphereLevel? NextOf(World world, Sphere sphere) => world.Tables.Find<SphereLevel>(sphere.Level + 2);

    private static Sphere Of(Player player) =>
        LiveRound.Of(player, ActivityID.DysonSphere).Continue(player.All<Sphere>());
}
