/*
 * Checks who may have an offer, a prize or a challenge, and at what price. All tests share a user
 * and a ship of level 5 in a world whose date is 10 January 2030, and each case changes the one
 * design it looks at. Availability of offers takes user and ship as arguments, while prizes and
 * challenges find them through the world.
 */
using Orvane.Model.Designs.Items;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Designs;

public sealed partial class OfferTests
{
    private readonly TestWorld world = new()
        { Now = new(2030, 1, 10), User = new OvUser { ActivatedPromotionsString = "4", TournamentRewardPoints = 99 } };
    private readonly OvMainShip ship;

    public OfferTests()
    {
        ship = world.Board(shipLevel: 5);
        // The ship has two of an item of which it may have three, so there is room for exactly one
        // more.
        world.With(57, new ItemDesign { RootItemDesignId = 50, MaxCount = 3 });
        ship.OvMainItems.Add(new OvMainItem { ItemId = 57, ItemDesignId = 57, Quantity = 2 });
    }

    /// <summary>
    /// The second case fails because only promotion 4 is activated, the third by the ship's level,
    /// the fourth because it ended on the 9th. The level gift has all three against it and is open
    /// nonetheless: these conditions are not asked of its type.
    /// </summary>
    [Theory]
    [InlineData(PromotionType.Offer, 1, 20, 4, "shiplevel>=5", true)]
    [InlineData(PromotionType.Offer, 1, 20, 5, "shiplevel>=5", false)]
    [InlineData(PromotionType.Offer, 1, 20, 0, "shiplevel>=6", false)]
    [InlineData(PromotionType.Offer, 1, 9, 0, "", false)]
    [InlineData(PromotionType.LevelGift, 1, 9, 5, "shiplevel>=6", true)]
    public void An_offer_is_for_those_who_may_have_it(PromotionType type, int from, int to, int required, string requirement, bool isOpen)
    {
        OvPromotionDesign offer = new()
        {
            PromotionType = type, FromDate = new(2030, 1, from), ToDate = new(2030, 1, to), AvailableEveryXDays = 1, AvailableForDays = 1,
            RequiredPromotionDesignId = required, RequirementString = requirement,
        };
        Assert.Equal(isOpen, offer.IsAvailable(world.User!, ship));
    }

    /// <summary>
    /// More than 9 means at least 10, whereas &gt;=9 is met by 9 itself. Without such a condition
    /// the points are 0.
    /// </summary>
    [Theory]
    [InlineData("purchaserewardpoints>9", 10)]
    [InlineData("shiplevel>3&&purchaserewardpoints>=9", 9)]
    [InlineData("shiplevel>3", 0)]
    public void Memberships_tell_their_points(string requirement, int points) =>
        Assert.Equal(points, new OvPromotionDesign { RequirementString = requirement }.RequiredPromotionPoints);

    /// <summary>
    /// A limit of 0 means none. The player has two already, so a limit of 2 is used up and 3 leaves
    /// room for the one in the prize.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, false)]
    [InlineData(3, true)]
    public void Nobody_gets_more_of_a_prize_than_one_may_have(int limit, bool isForSale)
    {
        Assert.Equal(isForSale, new RewardDesign { ArgumentString = "item:57x1", MaxPerUser = limit }.IsAbleToPurchase);
        // The item has a limit of its own.
        ship.OvMainItems.Single(item => item.ItemId == 57).Quantity = 3;
        // With three the item's own limit is reached, and the 9 that the prize allows does not
        // help.
        Assert.False(new RewardDesign { ArgumentString = "item:57x1", MaxPerUser = 9 }.IsAbleToPurchase);
    }

    /// <summary>
    /// A tournament prize goes by its flags and the user's status: bit 10 is taken, bit 11 is not.
    /// A battle pass prize goes by its id, 7, in the list of the season. For the last type neither
    /// counts, though both would match.
    /// </summary>
    [Theory]
    [InlineData(RewardType.Tournament, 1 << 10, true)]
    [InlineData(RewardType.Tournament, 1 << 11, false)]
    [InlineData(RewardType.BattlePassPremium, 0, true)]
    [InlineData(RewardType.FrequentFlyer, 1 << 10, false)]
    public void A_prize_is_collected_once(RewardType type, int flags, bool isTaken)
    {
        world.User!.UserStatus = (int)UserStatus.PurchasedTournamentBoxSmall;
        world.User.UserSeason = new UserSeason { UnlockedRewardDesignIds = "6,7" };
        Assert.Equal(isTaken, new RewardDesign { RewardDesignId = 7, RewardType = type, Flags = flags }.HasClaimed);
    }

    /// <summary>
    /// Each win adds a fifth, and fractions are cut off: 100 becomes 144 after two wins and 172,
    /// from 172.8, after three. A fee too large for an int stops at its maximum and does not
    /// overflow.
    /// </summary>
    [Theory]
    [InlineData(0, 100)]
    [InlineData(2, 144)]
    [InlineData(3, 172)]
    [InlineData(500, int.MaxValue)]
    public void A_streak_makes_challenges_dearer(int wins, int fee)
    {
        world.User!.ServerDailyChallengeWinStreak = wins;
        // The streak is one of the day, so the user has to be dated now for it to count.
        world.User.UpdateDate = world.Now;
        Assert.Equal(fee, new ChallengeDesign { EntryFee = 100 }.ConvertedEntryFee);
    }
}
