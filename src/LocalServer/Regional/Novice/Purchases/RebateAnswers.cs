using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>In the first half of the activity purchases count, in the second half some of it comes back each day.</summary>
internal static class RebateAnswers
{
    [Serves("/php/activity/PurchaseRebate-getdesigns.json", Anonymous = true)]
    private static object List(World world)
    {
        LiveRound round = LiveRound.Of(world, ActivityID.PurchaseRebate);
        IReadOnlyCollection<Rebate> rebates = world.Tables.All<Rebate>();
        return LiveTable.Write(world, ActivityID.PurchaseRebate, rebates.ToDictionary(static rebate => $"{rebate.RebateId}", rebate => new
        {
            PurchaseRebateDesignID = $"{rebate.RebateId}",
            PurchaseGear = $"{rebate.PaidSum}",
            PurchaseFrom = $"{round.Begin:s}",
            PurchaseTo = $"{MiddleOf(round):s}",
            Title = world.Say(rebate.Title),
            days = rebate.DayRewards.Split(','),
            IconSpriteIDs = rebate.DaySpriteIds.Select(static id => $"{id}"),
            GearType = $"{rebate.RebateId}",
        }));
    }

    [Serves("/php/activity/PurchaseRebate-GetInfo.php")]
    private static object DescribeRebate(Player player)
    {
        LiveRound round = RoundOf(player);
        DateTime middle = MiddleOf(round);
        LiveStand stand = LiveStand.Of(player, ActivityID.PurchaseRebate);
        Rebate? reached = ReachedBy(player, round);
        int days = (int)(round.End - middle).TotalDays;
        return OperatorAnswers.Tell(new
        {
            ServerTime = $"{player.Now:s}",
            Info = new
            {
                UserId = $"{player.Id}",
                TotalPurchase = Spending.Sum(player, round.Begin, middle),
                recordPurchase = Spending.Paid(player, round.Begin, middle).Select(receipt => Spending.Show(player, receipt)),
                GearType = reached?.RebateId ?? 0,
                RemainRebate = reached == null ? 0 : days - stand.TakenIds.Count,
                RemainSecond = (int)Math.Max(0, (middle - player.Now).TotalSeconds),
                state = (int)(player.Now < middle ? RebateState.PurchasesCount : reached == null ? RebateState.NothingComes
                    : DaysWaiting(player, round, stand).Length == 0 ? RebateState.Taken : RebateState.Waits),
            },
            // The days count from 0.
            rewarded = Enumerable.Range(0, days).Select(stand.TakenIds.Contains),
        });
    }

    /// <summary>Today's share, and those of days on which the player wasn't here.</summary>
    [Serves("/php/activity/PurchaseRebate-Reward.php")]
    private static object TakeRebate(Player player)
    {
        LiveRound round = RoundOf(player);
        if (player.Now < MiddleOf(round)) throw new Refusal("Purchases still count. The change comes after that.");
        if (ReachedBy(player, round) is not { } rebate) throw new Refusal("Nothing comes back this time.");
        string shares = Take(player, round, rebate);
        if (shares == "") throw new Refusal("You have had today's. There is more tomorrow.");
        player.Grant(shares, Rest.Waits($"\"{rebate.Title}\": your ship had no place for this."));
        return DescribeRebate(player);
    }

    /// <summary>What the player had left there when the activity ended since then.</summary>
    public static string TakeLeft(Player player, DateTime past)
    {
        LiveRound round = LiveRound.Of(player, ActivityID.PurchaseRebate, past);
        return player.Now >= round.End && ReachedBy(player, round) is { } rebate ? Take(player, round, rebate) : "";
    }

    private static string Take(Player player, LiveRound round, Rebate rebate)
    {
        LiveStand stand = LiveStand.Of(player, ActivityID.PurchaseRebate, round.Begin);
        int[] days = DaysWaiting(player, round, stand);
        if (days.Length == 0) return "";
        stand.TakenIds.AddRange(days);
        player.Save(stand);
        string[] shares = rebate.DayRewards.Split(',');
        return OvResourceGroup.Sum(days.Select(day => shares[day]));
    }

    /// <summary>Counted from 0. One that nobody has fetched waits until the activity is over.</summary>
    private static int[] DaysWaiting(Player player, LiveRound round, LiveStand stand)
    {
        DateTime first = MiddleOf(round), last = player.Now < round.End ? player.Now.Date : round.End.AddDays(-1);
        return [.. Enumerable.Range(0, Math.Max(0, (last - first).Days + 1)).Except(stand.TakenIds)];
    }

    private static LiveRound RoundOf(Player player) => LiveRound.Of(player, ActivityID.PurchaseRebate);

    private static DateTime MiddleOf(LiveRound round) => round.Begin + (round.End - round.Begin) / 2;

    private static Rebate? ReachedBy(Player player, LiveRound round) =>
        player.World.Tables.All<Rebate>().LastOrDefault(rebate => Spending.Sum(player, round.Begin, MiddleOf(round)) >= rebate.PaidSum);
}
