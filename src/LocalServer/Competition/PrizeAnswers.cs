using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Prizes for reward points, and those of the season's track. What they cost is in the tables, never in the request.</summary>
internal static class PrizeAnswers
{
    [Serves("/RewardService/BuyReward2", Checksum = "clientDateTime key")]
    private static Reply Buy(Player player, int rewardDesignId)
    {
        RewardDesign design = player.World.Get<RewardDesign>(rewardDesignId);
        if (design.IsBattlePassReward) return SeasonAnswers.Claim(player, design);
        if (design.DaysUntilAvailable is { } days) throw new Refusal("This prize comes back in {0}.", TimeSpan.FromDays(days));
        if (!design.IsAvailable) throw new Refusal("This prize isn't offered any more.");
        if (!design.EvaluateRequirementStringExpression()) throw new Refusal("You don't have what this prize asks for yet.");
        if (design.HasClaimed) throw new Refusal("This tournament prize has already been claimed.");
        if (!design.IsAbleToPurchase) throw new Refusal("You have enough of these.");
        OvResourceGroup[] prize = OvResourceGroup.ParseRewardStrings(design.ArgumentString);
        Array.ForEach(prize, player.ExpectLimit);
        player.Pay(new(CurrencyType.Points, design.PriceFor(player.Membership?.RewardStoreDiscountPercentage ?? 0)));
        TaskBook.CountHired(player, prize);
        List<OvObject> received = player.ReceiveAll(prize, Rest.Comes);
        if (design.Flags != 0) player.Change(user => user.UserStatus |= design.Flags);
        return Reply.Of(player, received);
    }
}
