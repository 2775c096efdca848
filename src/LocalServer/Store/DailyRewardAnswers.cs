/*
 * Gives out what a player can have once a day and keeps the legend league's daily points. Collect
 * takes one reward at a time: DailyOffers says what today's offer is, a local function or Open
 * pays and grants it, and a bit in the user's ServerDailyRewardStatus then marks it as taken. The
 * two league handlers only change numbers on the user.
 */
using Orvane.Model.Designs.Crew;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What each player can have once a day: the box, what the merchants bring, the legend league's points.</summary>
internal static class DailyRewardAnswers
{
    /// <summary>The argument is what the client shows, so that nobody pays for what they didn't see.</summary>
    [Serves("/UserService/CollectDailyReward2")]
    private static Reply Collect(Player player, DailyRewardStatus dailyRewardStatus, int argument)
    {
        DailyOffers offers = new(player.World);
        // The status is a set of bits, one reward beside the other. With 5 stored (bits 1 and 4),
        // a reward of bit 4 is refused and one of bit 2 goes on.
        if ((player.Today.ServerDailyRewardStatus & (int)dailyRewardStatus) != 0) throw new Refusal("You have had this today.");
        List<OvObject> changed = dailyRewardStatus switch
        {
            DailyRewardStatus.Box => Open(player, offers),
            DailyRewardStatus.Cargo1 => BuyCargo(0),
            DailyRewardStatus.Cargo2 => BuyCargo(1),
            DailyRewardStatus.Cargo3 => BuyCargo(2),
            DailyRewardStatus.Cargo4 => BuyCargo(3),
            DailyRewardStatus.CommonCrew =>
                Hire(offers.CommonCrew, new(CurrencyType.Mineral, CrewPrices.InMinerals(player.Ship, offers.CommonCrew.Rarity))),
            DailyRewardStatus.HeroCrew =>
                Hire(offers.HeroCrew, new(CurrencyType.Ridudiv, CrewPrices.InRidudiv(player.Ship, offers.HeroCrew.Rarity))),
            _ => throw new Refusal("This isn't given out here."),
        };
        // The bit is set only after the switch has run through, so a refusal in any arm leaves the
        // reward open for another try today.
        player.Change(user => user.ServerDailyRewardStatus |= (int)dailyRewardStatus);
        return Reply.Of(player, changed);

        List<OvObject> BuyCargo(int box)
        {
            // Cargo can hold fewer than four boxes, as it keeps only offers of items; a missing
            // box gives null and is refused like one whose goods have changed since the client
            // showed them.
            if (offers.Cargo.ElementAtOrDefault(box) is not { } offer || offer.GoodsEntry.resourceId != argument)
                throw new Refusal("The merchant has something else today.");
            player.ExpectLimit(offer.GoodsEntry);
            return [player.Pay(offer.PriceEntry), player.Receive(offer.GoodsEntry, Rest.Comes)];
        }

        List<OvObject> Hire(CharacterDesign design, OvResourceGroup price)
        {
            if (design.CharacterDesignId != argument) throw new Refusal("Somebody else is looking for a ship today.");
            OvResourceGroup newcomer = new(CurrencyType.Character, 1, design.CharacterDesignId);
            // Asked before Pay, so that a refusal here comes before the price is taken.
            player.ExpectLimit(newcomer);
            TaskBook.Count(player, ObjectiveType.RecruitCrew);
            return [player.Pay(price), player.Receive(newcomer, Rest.Comes)];
        }
    }

    [Serves("/UserService/CollectDailyLegendaryRewards", Checksum = "clientDateTime accessToken key")]
    private static Reply CollectLegendary(Player player)
    {
        int points = player.Get<OvUser>().RewardsCollectableAmount;
        if (points < 1) throw new Refusal("There is nothing to collect today.");
        // The points were read before the change, which empties their source. With 30 to collect
        // and 100 held, the user ends at 130 and 0, and a second request is refused above.
        return new(player.Change(user =>
        {
            user.TournamentRewardPoints += points;
            user.RewardsCollectableAmount = 0;
        }));
    }

    /// <summary>The player stays out for today, unless they have fought already.</summary>
    [Serves("/UserService/OptOutLegendaryLeague", Checksum = "clientDateTime accessToken key")]
    private static Reply OptOut(Player player)
    {
        if (player.Today.DailyPVPAttacks > 0) throw new Refusal("You have fought today, so you stay in until midnight.");
        // Staying out means that the day's battles count as fought: the counter goes straight to
        // the full number.
        return new(player.Change(user => user.ServerDailyPVPAttacks = player.World.Setting.LegendaryBattleCount));
    }

    private static List<OvObject> Open(Player player, DailyOffers offers)
    {
        List<OvObject> changed = [player.Receive(new(CurrencyType.Ridudiv, DailyOffers.RidudivInBox), Rest.Comes),
            .. player.ReceiveAll(OvResourceGroup.ParseRewardStrings(offers.ItemInBox), Rest.Left)];
        if (MemberCards.InBox(player.Today, player.Now) is not { } cards) return changed;
        // The claim date moves only when there are cards, and only after InBox has counted them.
        player.Change(user => user.LastVipClaimDate = player.Now);
        changed.Add(player.Receive(cards, Rest.Waits($"Your scratch cards: your ship had no place for them.")));
        return changed;
    }
}
