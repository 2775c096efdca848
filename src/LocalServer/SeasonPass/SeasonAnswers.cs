using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What the track of the season gives, and the quick way along it.</summary>
internal static class SeasonAnswers
{
    /// <summary>Each reward once, and only when the ship has a place for it: otherwise it waits.</summary>
    public static Reply Claim(Player player, RewardDesign reward)
    {
        UserSeason page = SeasonBook.Of(player);
        if (page.SeasonDesignId != reward.SeasonDesignId)
            throw new Refusal("This season is over. Rewards that you have reached and not fetched come by letter.");
        if (reward.HasClaimed) throw new Refusal("You have had this already.");
        if (reward.SeasonPoints > page.Points)
            throw new Refusal("You need {0:# more season point|# more season points} for this.", reward.SeasonPoints - page.Points);
        if (reward.RewardType == RewardType.BattlePassPremium && !page.IsVIP) throw new Refusal("Get Premium Pass to unlock this reward!");
        List<OvObject> received = player.ReceiveAll(OvResourceGroup.ParseRewardStrings(reward.ArgumentString), Rest.Refused);
        player.Change(user => user.UserSeason!.UnlockedRewardDesignIdsList = [.. page.UnlockedRewardDesignIdsList, reward.RewardDesignId]);
        return Reply.Of(player, received);
    }

    [Serves("/SeasonService/RushToNextTier")]
    private static Reply Rush(Player player)
    {
        UserSeason page = SeasonBook.Of(player);
        if (!page.IsVIP) throw new Refusal("Only a Premium Pass opens the next tier early.");
        int missing = SeasonBook.ToNextTier(player);
        player.Pay(new(CurrencyType.Ridudiv, player.World.Setting.PriceOfRush(missing)));
        return new(SeasonBook.GivePoints(player, missing));
    }
}
