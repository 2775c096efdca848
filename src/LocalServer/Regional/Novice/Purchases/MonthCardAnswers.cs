using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>The card that brings something each day for a month.</summary>
internal static class MonthCardAnswers
{
    [Serves("/php/activity/MonthlySupply-GetDesigns.json", Anonymous = true)]
    private static object List(World world)
    {
        LiveOffer daily = DailyCard.DailyOf(world, ActivityID.MonthlySupply);
        return LiveTable.Write(world, ActivityID.MonthlySupply, new Dictionary<string, object>
        {
            ["1"] = new
            {
                MonthlySupplyDesignID = "1",
                PromotionDesignId = $"{daily.PromotionDesignId}",
                Title = world.Say(daily.Title),
                RewardStringDaily = daily.RewardString,
            },
        });
    }

    [Serves("/php/activity/MonthlySupply-GetInfo.php")]
    private static object DescribeCard(Player player)
    {
        DailyCard card = Of(player);
        int left = card.DaysLeft;
        return OperatorAnswers.Tell(new
        {
            ServerTime = $"{player.Now:s}",
            Info = new
            {
                UserId = $"{player.Id}",
                isPurchase = left > 0,
                remainDay = left,
                state = (int)(left == 0 ? MonthCardState.NoCard : card.WasUsedToday ? MonthCardState.Taken : MonthCardState.Waits),
            },
        });
    }

    [Serves("/php/activity/MonthlySupply-Reward.php")]
    private static object TakeDailyReward(Player player)
    {
        Of(player).Use();
        return DescribeCard(player);
    }

    public static DailyCard Of(Player player) => new(player, ActivityID.MonthlySupply, PromotionType.MonthlyCard, OfferDays.MonthCard);
}
