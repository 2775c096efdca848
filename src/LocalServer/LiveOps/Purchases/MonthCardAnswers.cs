using Orvane.Model.Records.Regional;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The card that brings something each day for a month.</summary>
internal static class MonthCardAnswers
{
    private const string Pages = "/php/activity/MonthlySupply-";
    private const int Days = 30, None = 1, Waits = 2, Had = 3;

    [Serves(Pages + "GetDesigns.json", Anonymous = true)]
    private static object List(World world)
    {
        LiveEvent live = world.Get<LiveEvent>((int)ActivityID.MonthlySupply);
        LiveRound round = LiveRound.Of(live, world.CurrentTime);
        LiveOffer daily = DailyOf(world);
        return LiveTable.Write(live, round, new Dictionary<string, object>
        {
            ["1"] = new { MonthlySupplyDesignID = "1", PromotionDesignId = $"{daily.PromotionDesignId}", daily.Title, RewardStringDaily = daily.RewardString },
        });
    }

    [Serves(Pages + "GetInfo.php")]
    private static object Tell(Player player)
    {
        int left = DaysLeft(player);
        return new
        {
            Code = 1,
            Msg = new
            {
                ServerTime = LiveRound.Write(player.Now),
                Info = new { UserId = $"{player.Id}", isPurchase = left > 0, remainDay = left, state = left == 0 ? None : HasHadToday(player) ? Had : Waits },
            },
        };
    }

    [Serves(Pages + "Reward.php")]
    private static object Take(Player player)
    {
        if (DaysLeft(player) == 0) throw new Refusal("You have no month card.");
        if (HasHadToday(player)) throw new Refusal("You have had today's. There is more tomorrow.");
        LiveStand stand = LiveStand.Of(player, ActivityID.MonthlySupply);
        stand.TakenIds.Add(player.Now.DayOfYear);
        player.Save(stand);
        player.GrantWithPlace(DailyOf(player.World).RewardString);
        return Tell(player);
    }

    private static bool HasHadToday(Player player) => LiveStand.Of(player, ActivityID.MonthlySupply).TakenIds.Contains(player.Now.DayOfYear);

    /// <summary>The day of the purchase is the first one. Who buys a card before the last one ends has both.</summary>
    private static int DaysLeft(Player player)
    {
        DateTime end = default;
        foreach (Receipt card in Till.Paid(player, default, player.Now.AddSeconds(1)).Where(card => Till.OfferOf(player, card)?.PromotionType == PromotionType.MonthlyCard))
            end = (end > card.PurchaseDate.Date ? end : card.PurchaseDate.Date).AddDays(Days);
        return Math.Max(0, (end - player.Now.Date).Days);
    }

    private static LiveOffer DailyOf(World world) => world.Tables.All<LiveOffer>().First(static offer => offer.Activity == ActivityID.MonthlySupply);
}
