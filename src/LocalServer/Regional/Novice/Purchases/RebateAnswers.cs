using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>In the first half of the activity purchases count, in the second half some of it comes back each day.</summary>
internal static class RebateAnswers
{
    [Serves("/php/activity/PurchaseRebate-getdesigns.json", Anonymous = true)]
    private static object List(World world)
    {
        LiveEvent live = world.Get<LiveEvent>((int)ActivityID.PurchaseRebate);
        LiveRound round = LiveRound.Of(live, world.CurrentTime);
        IReadOnlyCollection<Rebate> rebates = world.Tables.All<Rebate>();
        return LiveTable.Write(world, live, round, rebates.ToDictionary(static rebate => $"{rebate.RebateId}", rebate => new
        {
            PurchaseRebateDesignID = $"{rebate.RebateId}",
            PurchaseGear = $"{rebate.PaidSum}",
            PurchaseFrom = LiveRound.Write(round.Begin),
            PurchaseTo = LiveRound.Write(MiddleOf(round)),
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
        int today = (player.Now.Date - middle).Days;
        return new
        {
            Code = 1,
            Msg = new
            {
                ServerTime = LiveRound.Write(player.Now),
                Info = new
                {
                    UserId = $"{player.Id}",
                    TotalPurchase = Till.Sum(player, round.Begin, middle),
                    recordPurchase = Till.Paid(player, round.Begin, middle).Select(receipt => Till.Show(player, receipt)),
                    GearType = reached?.RebateId ?? 0,
                    RemainRebate = reached == null ? 0 : days - stand.TakenIds.Count,
                    RemainSecond = (int)Math.Max(0, (middle - player.Now).TotalSeconds),
                    state = (int)(player.Now < middle ? RebateState.PurchasesCount : reached == null ? RebateState.NothingComes
                        : stand.TakenIds.Contains(today) ? RebateState.Taken : RebateState.Waits),
                },
                // The days count from 0.
                rewarded = Enumerable.Range(0, days).Select(stand.TakenIds.Contains),
            },
        };
    }

    [Serves("/php/activity/PurchaseRebate-Reward.php")]
    private static object TakeRebate(Player player)
    {
        LiveRound round = RoundOf(player);
        LiveStand stand = LiveStand.Of(player, ActivityID.PurchaseRebate);
        int today = (player.Now.Date - MiddleOf(round)).Days;
        if (today < 0) throw new Refusal("Purchases still count. The change comes after that.");
        if (ReachedBy(player, round) is not { } rebate) throw new Refusal("Nothing comes back this time.");
        if (stand.TakenIds.Contains(today)) throw new Refusal("You have had today's. There is more tomorrow.");
        stand.TakenIds.Add(today);
        player.Save(stand);
        player.Grant(rebate.DayRewards.Split(',')[today], Rest.Waits($"{rebate.Title}: your ship had no place for this."));
        return DescribeRebate(player);
    }

    private static LiveRound RoundOf(Player player) => LiveRound.Of(player.World.Get<LiveEvent>((int)ActivityID.PurchaseRebate), player);

    private static DateTime MiddleOf(LiveRound round) => round.Begin + (round.End - round.Begin) / 2;

    private static Rebate? ReachedBy(Player player, LiveRound round) =>
        player.World.Tables.All<Rebate>().LastOrDefault(rebate => Till.Sum(player, round.Begin, MiddleOf(round)) >= rebate.PaidSum);
}
