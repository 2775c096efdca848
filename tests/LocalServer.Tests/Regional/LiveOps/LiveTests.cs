/*
 * Plays the regional activities through their web pages, as a headless player against a local
 * server, and checks replies, credits and letters. The constructor puts the captain's clock on a
 * day on which the rounds begin, and the tests then move that clock to reach later days or other
 * rounds. Pages are asked through Ask, which demands success, or Refusal, which reads the reason
 * given, while Buy and TryToBuy go through the purchase service. Deeds are mostly counted straight
 * into TaskBook. What was earned but not fetched is sent when something settles the activity, so
 * tests ask a page or settle before they read letters.
 */
using System.Text.Json;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Offers;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Ships;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Regional.LiveOps;

/// <summary>The activities of the regional edition, on a Monday on which all of them begin.</summary>
public sealed class LiveTests : IDisposable
{
    /// <summary>
    /// Beginnings of page addresses. A test adds the rest, so FirstWeek + "Task-Reward.php" becomes
    /// "/php/register7/Reg7Task-Reward.php".
    /// </summary>
    private const string Pages = "/php/activity/", FirstWeek = "/php/register7/Reg7", Wheel = "/php/prizewheel/PrizeWheel-";

    /// <summary>
    /// xUnit builds a new instance of the class for each test, so each one has a server of its own
    /// and nothing bought or counted in one test reaches the next.
    /// </summary>
    private readonly RestartingServer server = new(isRegional: true);
    private readonly Player captain;

    public LiveTests()
    {
        captain = Player.AtHome(4, server);
        // Two weeks are the longest, and the shop of the day has three days.
        int day = (int)(captain.Now - Turn.Origin).TotalDays;
        // Goes to eight o'clock on the next multiple of 42 days after the origin, 42 being
        // divisible by 14, 7 and 3. Day 100 gives 100 - 16 + 42 = 126, and day 126 itself gives
        // 168, so the clock moves forward in either case. Tests rely on the hour, too, when they
        // work out how far midnight is.
        captain.Clock.Move(Turn.Origin.AddDays(day - day % 42 + 42).AddHours(8) - captain.Now);
        // The sums in the tests start from these 5000 credits, and the first week of the player
        // counts from the creation date, which therefore has to be set after the clock was moved.
        captain.Do(static player => player.Change(user =>
        {
            user.Credits = 5000;
            user.CreationDate = player.Now;
            // Their till holds enough for what is sold here.
            user.RidudivFromTill = -500;
        }));
    }

    /// <summary>
    /// The server belongs to the test instance and ends with it.
    /// </summary>
    public void Dispose() => server.Dispose();

    [Fact]
    public void Every_activity_has_something_every_day()
    {
        // The ending leaves out the first letter of "designs", so that it fits pages that write it
        // large as well as those that write it small.
        string[] tables = [.. Paths("esigns.json"), Pages + "ThemeLimitedGift-GetDesigns.php"];
        string[] states = [.. Paths("GetInfo.php"), .. Paths("getinfo.php"), Pages + "dailyshop-getremain.php"];
        // Guards against an ending that no longer fits the routes: with hardly any paths, the
        // loops below would pass without having asked much.
        Assert.True(tables.Length > 15 && states.Length > 15);
        // Fifteen days are one more than the two weeks of the longest activity, so the change to
        // the next round is walked through as well.
        for (int day = 0; day < 15; day++)
        {
            foreach (string path in tables)
                Assert.True(Ask(path).GetProperty("Data").EnumerateObject().Any(), $"{path} is empty on day {day}.");
            // States need only be answered with success, which Ask checks itself. Unlike tables,
            // they aren't required to hold entries.
            foreach (string path in states) Ask(path);
            captain.Clock.Move(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void What_is_called_off_a_day_later_takes_nothing_from_that_day() => captain.Do(static player =>
    {
        // The withdrawal comes first, while the day has nothing to take from. The sum has to be 1
        // afterwards: with a debt of -1 kept for the day, the real upgrade would bring it to 0
        // only.
        TaskBook.Count(player, ObjectiveType.UpgradeRooms, -1);
        TaskBook.Count(player, ObjectiveType.UpgradeRooms);
        Assert.Equal(1, Diary.Count(player, ObjectiveType.UpgradeRooms, player.Now.Date, player.Now));
    });

    [Fact]
    public void The_shop_sells_as_much_as_it_has_and_has_something_else_the_next_day()
    {
        // Goods are known by the names of the properties in the reply, and the first of them
        // serves as the sample for the whole test.
        Dictionary<string, string> before = Remains();
        string first = before.Keys.First();
        Assert.Equal($"{int.Parse(before[first]) - 1}",
            Ask(Pages + "dailyshop-buy.php", first).GetProperty("Msg").GetProperty(first).GetProperty("Remain").GetString());
        // One piece of the first goods costs 14 credits. This has to be read before everything
        // else is bought.
        Assert.Equal(5000 - 14, captain.Get<OvUser>().Credits);
        Ask(Pages + "dailyshop-buyall.php");
        // Goods that are sold out stay on the list with "0" left, which is why buying one again is
        // refused as already had, and not as missing.
        Assert.All(Remains().Values, static left => Assert.Equal("0", left));
        Assert.Equal("You have had this already.", Refusal(Pages + "dailyshop-buy.php", first));
        captain.Clock.Move(TimeSpan.FromDays(1));
        // The next day has other goods, so yesterday's first one is unknown to the shop rather
        // than sold out.
        Assert.DoesNotContain(first, Remains().Keys);
        Assert.Equal(World.Missing, Refusal(Pages + "dailyshop-buy.php", first));
    }

    /// <summary>After six weeks the same goods come again.</summary>
    [Theory]
    [InlineData(42)]
    [InlineData(-42)]
    public void Each_round_keeps_what_was_had_and_done_in_it_whatever_the_clock_showed_meanwhile(int days)
    {
        // The first round is emptied and gets one upgrade. The other round, six weeks later or
        // earlier, must show neither, and must leave both untouched when the clock returns.
        Ask(Pages + "dailyshop-buyall.php");
        Upgrade();
        GoOn(days);
        // The goods are the same as in the round before, so a shop that remembered purchases by
        // goods alone would show "0" here.
        Assert.All(Remains().Values, static left => Assert.NotEqual("0", left));
        Ask(Pages + "dailyshop-buy.php", Remains().Keys.First());
        Upgrade();
        GoOn(-days);
        Assert.All(Remains().Values, static left => Assert.Equal("0", left));
        // Each round had one upgrade. A count of 2 would mean that the one made six weeks away had
        // leaked into this day.
        captain.Do(static own => Assert.Equal(1, Diary.Count(own, ObjectiveType.UpgradeRooms, own.Now, own.Now)));

        void Upgrade() => captain.Do(static own => TaskBook.Count(own, ObjectiveType.UpgradeRooms));

        // The parameter hides the one of the test, so GoOn(-days) undoes GoOn(days) exactly. The
        // player comes back after each move, so that the state is met anew at the changed time.
        void GoOn(int days)
        {
            captain.Clock.Move(TimeSpan.FromDays(days));
            captain.ComeBack();
        }
    }

    [Fact]
    public void Whoever_buys_all_there_is_pays_only_for_what_finds_a_place()
    {
        // Fills the hold up to one place below its capacity, so that buying everything runs into
        // the limit.
        captain.Do(static player => player.Receive(new(CurrencyType.Item, player.Ship.ItemCapacity - 1, 3711), Rest.Comes));
        Ask(Pages + "dailyshop-buyall.php");
        // Two parcels lie on top of the rest.
        Assert.Equal(5000 - 14, captain.Get<OvUser>().Credits);
        // With the hold full, a second attempt is refused as a whole instead of succeeding with
        // nothing bought.
        Assert.Equal("Your ship has no place for this. Please make some first.", Refusal(Pages + "dailyshop-buyall.php"));
    }

    [Fact]
    public void Whoever_takes_all_rewards_at_once_gets_those_that_find_a_place_and_the_others_wait()
    {
        const string TakeAll = FirstWeek + "PurchaseTotal-Reward.php";
        // The purchase has to come first, since it is what makes the tiers of the total ready.
        Buy(63);
        // Leaves exactly one place free, whatever the ship already carries.
        captain.Do(static player => player.Receive(new(CurrencyType.Item, player.Ship.ItemSpaceRemaining - 1, 3711), Rest.Comes));
        // "3" is a tier that was fetched, "1" one that is earned but found no place, and "2" one
        // that is not reached yet. With room enough, the same purchase gives 3, 3, 2, 2.
        Assert.Equal(["3", "1", "2", "2"], Ask(TakeAll).GetProperty("Msg").GetProperty("rewarded").EnumerateObject()
            .Select(static tier => tier.Value.GetProperty("state").GetString()));
        Assert.StartsWith("Your ship has no place for this, so the reward waits for you.", Refusal(TakeAll));
        captain.Clock.Move(TimeSpan.FromDays(7));
        // The page is asked only to have the finished week settled. The tier that had no place
        // then comes in the one letter of the first week.
        Ask(FirstWeek + "PurchaseTotal-GetInfo.php");
        Assert.Contains("item:3851x3", Assert.Single(Letters("First Week")));
    }

    [Fact]
    public void Errands_bring_experience_and_stamps_and_missed_ones_can_be_paid_for()
    {
        const int Battle = 200201, Minerals = 200202;
        Assert.Equal("This one isn't ready yet.", Refusal(Pages + "themetask-reward.php", Battle));
        captain.Do(static player => TaskBook.Count(player, ObjectiveType.WinPVPBattles));
        JsonElement done = Ask(Pages + "themetask-reward.php", Battle).GetProperty("Msg");
        // An errand is worth 30 experience and 20 coins. These numbers are the base for the sums
        // further down.
        Assert.Equal((30, 20, "2"),
            (Number(done, "Info", "Exp"), Number(done, "Info", "Coin"),
                done.GetProperty("status").GetProperty($"{Battle}").GetProperty("state").GetString()));
        // Getting an errand back is meant for days that are over, so on its own day it is refused
        // even though it isn't done.
        Assert.Equal("There is still time for this one. It would rather be done.", Refusal(Pages + "themetask-getback.php", Minerals));
        // What nobody fetches on its day is missed, too.
        captain.Do(static player => TaskBook.Count(player, ObjectiveType.CollectGeneratedMineralCount, 300));
        captain.Clock.Move(TimeSpan.FromDays(1));
        Assert.Equal("Its time is over.", Refusal(Pages + "themetask-reward.php", Minerals));
        // Getting it back only opens the errand again. The reward has to be asked for separately,
        // and then experience is 30 + 30 = 60 and coins are 20 + 20 = 40.
        Ask(Pages + "themetask-getback.php", Minerals);
        Assert.Equal((60, 40),
            (Number(Ask(Pages + "themetask-reward.php", Minerals), "Msg", "Info", "Exp"),
                Number(Ask(Pages + "ThemeShop-GetInfo.php"), "Msg", "Info", "Coin")));
        Ask(Pages + "themeactivity-reward.php", 200101);
        // The experience is enough for the first reward, but this one opens only with the purchase
        // of promotion 61 below.
        Assert.Equal("This one isn't ready yet.", Refusal(Pages + "themeactivity-reward.php", 200102));
        Buy(61);
        // The same offer can be bought once, so the second attempt has to name a reason.
        Assert.Equal("You have had this offer.", TryToBuy(61));
        Assert.Equal(["200101", "200102"],
            Ask(Pages + "themeactivity-reward.php", 200102).GetProperty("Msg").GetProperty("rewarded").EnumerateArray()
                .Select(static id => id.GetString()));
        Assert.Equal(5, Number(Ask(Pages + "ThemeShop-Buy.php", 200501), "Msg", "Info", "Coin"));
        // Eight days after the start a new week is running, so the experience is back at zero and
        // the purchase no longer counts as one for this week.
        captain.Clock.Move(TimeSpan.FromDays(7));
        Assert.Equal((0, 0),
            (Number(Ask(Pages + "themeactivity-getinfo.php"), "Msg", "Info", "Exp"),
                Number(Ask(Pages + "themeactivity-getinfo.php"), "Msg", "Info", "VipType")));
    }

    [Fact]
    public void Purchases_bring_rewards_on_the_days_after_them()
    {
        Assert.Equal("This one isn't ready yet.", Refusal(FirstWeek + "Triple-Reward.php", 600101));
        Buy(63);
        // The pair is the state of today's share and the days that remain: 2 is ready, 3 is
        // fetched. Fetching leaves the 30 days as they are, and only the next day brings (2, 29).
        Assert.Equal((2, 30), Card(Ask(Pages + "MonthlySupply-GetInfo.php")));
        Assert.Equal((3, 30), Card(Ask(Pages + "MonthlySupply-Reward.php")));
        Ask(Pages + "ThemeDailyGift-reward.php", 200301);
        Ask(Pages + "ContinuePurchase-Reward.php", 1);
        Ask(FirstWeek + "Triple-Reward.php", 600101);
        // One purchase opens a part a day, so the second one has to wait until the clock has moved
        // on.
        Assert.Equal("This one isn't ready yet.", Refusal(FirstWeek + "Triple-Reward.php", 600102));
        Assert.Equal(["3", "3", "2", "2"],
            Ask(FirstWeek + "PurchaseTotal-Reward.php").GetProperty("Msg").GetProperty("rewarded").EnumerateObject()
                .Select(static tier => tier.Value.GetProperty("state").GetString()));
        // The rebate first gathers purchases for seven days and pays its shares only after them,
        // hence the refusal on day 0 and the success on day 7.
        Assert.Equal("Purchases still count. The change comes after that.", Refusal(Pages + "PurchaseRebate-Reward.php"));
        captain.Clock.Move(TimeSpan.FromDays(1));
        Assert.Equal((2, 29), Card(Ask(Pages + "MonthlySupply-GetInfo.php")));
        Ask(FirstWeek + "Triple-Reward.php", 600102);
        captain.Clock.Move(TimeSpan.FromDays(6));
        Assert.Equal((4, 1),
            (Number(Ask(Pages + "PurchaseRebate-Reward.php"), "Msg", "Info", "state"),
                Number(Ask(Pages + "PurchaseRebate-GetInfo.php"), "Msg", "Info", "GearType")));
        // Shares of days on which nobody comes wait, in the end in a letter.
        captain.Clock.Move(TimeSpan.FromDays(2));
        // The share of day 7 was fetched above. On day 9 one request brings those of days 8 and 9
        // together, so three of seven are marked and four remain.
        Assert.Equal([true, true, true, false, false, false, false],
            Ask(Pages + "PurchaseRebate-Reward.php").GetProperty("Msg").GetProperty("rewarded").EnumerateArray()
                .Select(static day => day.GetBoolean()));
        captain.Clock.Move(TimeSpan.FromDays(5));
        // On day 14 the rebate is over. Asking for its state settles it, and the four shares that
        // nobody fetched come as one letter.
        Ask(Pages + "PurchaseRebate-GetInfo.php");
        Assert.Contains("ridudiv:15|item:131x2|item:3852x1", captain.All<OvMessage>().Select(static letter => letter.ActivityArgument));

        static (int, int) Card(JsonElement reply) => (Number(reply, "Msg", "Info", "state"), Number(reply, "Msg", "Info", "remainDay"));
    }

    [Fact]
    public void A_second_card_lasts_as_long_as_the_first_in_whatever_order_they_are_numbered()
    {
        // The receipt with the higher number is the earlier purchase, so the days come out right
        // only if cards are ordered by date and not by number.
        foreach ((long number, int day) in new[] { (2L, 0), (1L, 25) })
            captain.Save(new Receipt { ReceiptId = number, PromotionDesignId = 63, PurchaseDate = captain.Now.AddDays(day) });
        captain.Clock.Move(TimeSpan.FromDays(26));
        // Two cards of 30 days follow each other although the second was bought on day 25, while
        // the first still ran: 2 * 30 - 26 = 34.
        Assert.Equal(34, Number(Ask(Pages + "MonthlySupply-GetInfo.php"), "Msg", "Info", "remainDay"));
        captain.Ask("/UserService/HeartBeat4");
        // Day 26 + 34 = 60 is the first one without a card. The heartbeat on day 26 must not have
        // announced an end yet, so there is one letter in all.
        captain.Clock.Move(TimeSpan.FromDays(34));
        captain.Ask("/UserService/HeartBeat4");
        Assert.Single(captain.All<OvMessage>(), static letter => letter.MessageString == "\"Month Card\": its days are over.");
    }

    [Fact]
    public void What_finds_no_place_aboard_waits_in_letters()
    {
        const int Minerals = 200202, MinutesAndRidudiv = 63;
        Buy(MinutesAndRidudiv);
        captain.Do(static player => TaskBook.Count(player, ObjectiveType.CollectGeneratedMineralCount, 300));
        // Fills the hold before anything is fetched, so that no item from the errand or the card
        // can go aboard.
        captain.Do(static player => player.Receive(new(CurrencyType.Item, player.Ship.ItemCapacity, 3711), Rest.Comes));
        Assert.Equal(30, Number(Ask(Pages + "themetask-reward.php", Minerals), "Msg", "Info", "Exp"));
        // Read after the errand and before the card, so that the difference of 10 is what the card
        // alone brings.
        int credits = captain.Get<OvUser>().Credits;
        Ask(Pages + "MonthlySupply-Reward.php");
        Assert.Equal(credits + 10, captain.Get<OvUser>().Credits);
        // Experience and credits need no place and come at once. Only the items go into letters.
        Assert.Equal(["item:3711x1", "item:3851x1"], Gifts());
    }

    [Fact]
    public void A_purchase_on_the_last_day_of_the_first_week_brings_all_that_was_promised()
    {
        // Day 0 is the first of the week, so six days later is its last.
        captain.Clock.Move(TimeSpan.FromDays(6));
        Buy(63);
        Ask(FirstWeek + "Triple-Reward.php", 600101);
        // The first part was fetched at once. The other two come by letter on the two days after
        // it, although the week is over by then, and the fourth round shows that nothing is sent
        // twice.
        foreach (int letters in new[] { 0, 1, 2, 2 })
        {
            captain.Do(FreeGifts.Settle);
            Assert.Equal(letters, Letters("Thrice Welcome").Length);
            captain.Clock.Move(TimeSpan.FromDays(1));
        }
    }

    [Fact]
    public void What_was_earned_and_not_fetched_comes_when_the_activity_is_over()
    {
        Ask(Pages + "DysonSphere-SelectLucky.php", 3);
        // Counts 300 of every kind of deed, which saves the test from knowing what each task asks
        // for.
        captain.Do(static player =>
        {
            foreach (ObjectiveType deed in Enum.GetValues<ObjectiveType>()) TaskBook.Count(player, deed, 300);
        });
        Buy(63);
        captain.Clock.Move(TimeSpan.FromDays(1));
        // The first day's errands were done but not fetched, and asking on the next day settles
        // that day with a letter of its own.
        Ask(Pages + "themeactivity-getinfo.php");
        Assert.Equal(["item:3711x1"], Letters("Post Week"));
        captain.Clock.Move(TimeSpan.FromDays(6));
        // Asks twice, so that an activity that is settled once more on the second request would
        // show up as a surplus letter below.
        for (int i = 0; i < 2; i++) Ask(Pages + "themeactivity-getinfo.php");
        // Four errands bring 240 points. Those of the first day were missed.
        Assert.Equal("item:3711x2|item:3851x3|item:131x2|ridudiv:5", Letters("Post Week")[1]);
        // The first day's tasks were done as well, so it had four meals.
        Assert.Equal(["item:3711x8|item:3851x2"], Letters("Sphere"));
        Assert.Single(Letters("First Week"));
        Assert.Single(Letters("Offers"));
    }

    [Fact]
    public void What_was_earned_comes_also_to_whoever_is_back_after_a_month()
    {
        Ask(Pages + "themeactivity-getinfo.php");
        // The deeds of day 40 are counted before any page is asked again. Counting in a new week
        // must therefore not wipe out what the old one had earned, nor may the old one be settled
        // twice.
        foreach (int days in new[] { 0, 40 })
        {
            captain.Clock.Move(TimeSpan.FromDays(days));
            captain.Do(static player =>
            {
                foreach (ObjectiveType deed in Enum.GetValues<ObjectiveType>()) TaskBook.Count(player, deed, 300);
            });
        }
        Ask(Pages + "themeactivity-getinfo.php");
        Assert.Single(Letters("Post Week"));
    }

    [Fact]
    public void Each_week_has_other_errands_until_the_third_is_over()
    {
        string[] weeks = new string[4];
        for (int week = 0; week < weeks.Length; week++)
        {
            // The names of the tasks, joined to one string, stand for the week's choice, so that
            // whole weeks can be compared.
            weeks[week] = string.Join(' ', Ask(Pages + "themetask-getdesigns.json").GetProperty("Data").EnumerateObject()
                .Select(static task => task.Name));
            captain.Clock.Move(TimeSpan.FromDays(7));
        }
        // Of four weeks in a row three are different, and the fourth equals the first.
        Assert.Equal((3, weeks[0]), (weeks.Distinct().Count(), weeks[3]));
    }

    [Fact]
    public void The_price_of_a_borrowed_gift_comes_back_once()
    {
        Ask(FirstWeek + "ZeroGift-Buy.php", 600501);
        Assert.Equal(4940, captain.Get<OvUser>().Credits);
        // The gift costs 60, so 5000 - 60 = 4940. The price is still out on the first day, comes
        // back on the second, and the third day shows that it isn't paid again.
        foreach ((int days, int credits) in new[] { (1, 4940), (1, 5000), (1, 5000) })
        {
            captain.Clock.Move(TimeSpan.FromDays(days));
            captain.Do(FreeGifts.Settle);
            Assert.Equal(credits, captain.Get<OvUser>().Credits);
        }
    }

    [Fact]
    public void What_the_bank_sells_is_not_to_be_had_for_nothing()
    {
        const int BusFare = 600411;
        // The page may not hand out an offer that is sold for money. It must also leave the state
        // at "1", and only the purchase through the bank turns it to "3".
        Assert.Equal("The bank sells this one.", Refusal(FirstWeek + "SpecialOfferPack-Buy.php", BusFare));
        Assert.Equal("1", State());
        Buy(71);
        Assert.Equal("3", State());
        const int Manual = 62, OfAnotherDay = 72;
        // An offer can be refused on the very first day because it belongs to another one, and the
        // offers of the first week are refused once eight days have passed.
        Assert.Equal("This offer is over.", TryToBuy(OfAnotherDay));
        captain.Clock.Move(TimeSpan.FromDays(8));
        Assert.Equal("This offer is over.", TryToBuy(Manual));

        string? State() => Ask(FirstWeek + "SpecialOfferPack-GetInfo.php").GetProperty("Msg").GetProperty("rewarded").EnumerateArray()
            .Single(static pack => pack.GetProperty("DesignId").GetString() == $"{BusFare}").GetProperty("state").GetString();
    }

    [Fact]
    public void An_upgrade_that_is_called_off_no_longer_counts_on_the_day_on_which_it_was_begun()
    {
        // Ten minutes before midnight.
        captain.Clock.Move(new(15, 50, 0));
        (int room, int goal) = captain.See(static own => own.Ship.Rooms
            .SelectMany(static room => room.RoomDesign!.UpgradedRoomDesigns.Select(goal => (room.RoomId, Goal: goal)))
            .Where(way => way.Goal is { ConstructionTime: > 1200, IsSingleGrid: false } && RoomWorks.IsReached(way.Goal, own.Ship))
            .OrderBy(static way => way.Goal.MineralCost + way.Goal.GasCost)
            .Select(static way => (way.RoomId, way.Goal.RoomDesignId)).First());
        Assert.Null(captain.Ask("/RoomService/UpgradeRoom2", ("roomId", room), ("upgradeRoomDesignId", goal)).Refusal());
        Assert.Equal(1, Upgrades());
        captain.Clock.Move(TimeSpan.FromMinutes(15));
        // At 00:05 another upgrade is counted for the new day, to tell from which day the
        // cancellation takes its one.
        captain.Do(static own => TaskBook.Count(own, ObjectiveType.UpgradeRooms));
        Assert.Null(captain.Ask("/RoomService/CancelRoomUpgrade", ("roomId", room)).Refusal());
        // The day before loses its upgrade and today keeps its own. Taking it from today instead
        // would give (1, 0).
        Assert.Equal((0, 1), (Upgrades(daysAgo: 1), Upgrades()));

        // Counts one day up to its closing midnight. At 00:05 with daysAgo 1 the span runs from
        // 00:05 yesterday to midnight today, which includes the upgrade begun at 23:50.
        int Upgrades(int daysAgo = 0) => captain.See(own =>
            Diary.Count(own, ObjectiveType.UpgradeRooms, own.Now.AddDays(-daysAgo), own.Now.Date.AddDays(1 - daysAgo)));
    }

    [Fact]
    public void What_was_done_in_time_can_be_had_later_but_not_after_the_week()
    {
        const int Battle = 600201, Job = 600202;
        captain.Do(static player => TaskBook.Count(player, ObjectiveType.WinPVPBattles));
        // The first day lasts until the second one's end.
        captain.Clock.Move(TimeSpan.FromDays(2));
        // Done on day 2, when the first day's tasks have closed, so the job brings nothing, while
        // the battle won in time can still be fetched.
        captain.Do(static player => TaskBook.Count(player, ObjectiveType.WinDailyMissions));
        Assert.Equal("Its time is over.", Refusal(FirstWeek + "Task-Reward.php", Job));
        Assert.Equal(20, Number(Ask(FirstWeek + "Task-Reward.php", Battle), "Msg", "Info", "Coin"));
        Assert.Equal("You have had this already.", Refusal(FirstWeek + "Task-Reward.php", Battle));
        captain.Clock.Move(TimeSpan.FromDays(7));
        Assert.Equal("Its time is over.", Refusal(FirstWeek + "Task-Reward.php", Job));
    }

    /// <summary>What that brings can be fetched until the week is over, and then comes by letter.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(6)]
    public void What_is_finished_after_one_has_left_counts_for_its_day(int daysAway)
    {
        const int Lessons = 600205, Rockets = 600206, Nutcracker = 2011;
        // Goes to 23:00 on the third day, so that a training of thirty minutes ends before
        // midnight, while the player is away.
        captain.Clock.Move(captain.Now.Date.AddDays(2).AddHours(23) - captain.Now);
        Ask(FirstWeek + "Task-GetInfo.php");
        captain.Do(static own =>
        {
            own.Receive(new(CurrencyType.Item, 1, Nutcracker), Rest.Comes);
            OvMainRoom rack = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Missile);
            rack.ManufactureItemQueue = [new(CurrencyType.Item, 5, Nutcracker)];
            // Production starts now and nobody looks at it until the clock has moved, so the
            // rockets have to be credited to the day on which they were finished and not to that
            // of the return.
            rack.ManufactureStartDate = own.Now;
            own.Save(rack);
            foreach (OvMainCharacter pupil in own.All<OvMainCharacter>().Take(3))
            {
                pupil.TrainingDesignId = own.World.Tables.All<TrainingDesign>()[0].TrainingDesignId;
                pupil.TrainingEndDate = own.Now.AddMinutes(30);
                own.Save(pupil);
            }
        });
        captain.Clock.Move(TimeSpan.FromDays(daysAway));
        // After one day the week still runs, and Ask fails the test if either task is refused.
        // After six days, on day 8, the week is over and the same rewards have to be in one
        // letter.
        if (daysAway == 1) foreach (int task in new[] { Lessons, Rockets }) Ask(FirstWeek + "Task-Reward.php", task);
        else
        {
            Ask(FirstWeek + "Task-GetInfo.php");
            Assert.Equal(["item:3771x4|item:3711x1"], Letters("First Week"));
        }
    }

    [Fact]
    public void The_sphere_grows_by_what_its_tasks_bring()
    {
        // Without a chosen element no page of the sphere gives anything, so this refusal has to be
        // checked before SelectLucky.
        Assert.Equal("Please choose an element first.", Refusal(Pages + "DysonSphere-RewardMature.php", 1));
        Ask(Pages + "DysonSphere-SelectLucky.php", 3);
        Ask(Pages + "DysonSphere-RewardMature.php", 1);
        Assert.Equal("The sphere isn't that large yet.", Refusal(Pages + "DysonSphere-RewardUpgrade.php", 2));
        captain.Do(static player =>
        {
            foreach (ObjectiveType deed in Enum.GetValues<ObjectiveType>()) TaskBook.Count(player, deed, 300);
        });
        // Each task has to be fetched by itself. Only the fetched ones count towards the stage
        // asked for next and bring the coins that the sphere is fed with.
        foreach (int task in new[] { 300201, 300202, 300215 }) Ask(Pages + "DysonSphereTask-Reward.php", task);
        Assert.Equal(["3"],
            Ask(Pages + "DysonSphereTaskStage-Reward.php", 3).GetProperty("Msg").GetProperty("stageInfo").GetProperty("rewardedStage")
                .EnumerateArray().Select(static stage => stage.GetString()));
        JsonElement grown = Ask(Pages + "DysonSphere-Culture.php").GetProperty("Msg");
        // Feeding uses up the coins: the sphere is at level 2 with neither experience nor coins
        // left over, and the next level needs 40.
        Assert.Equal((2, 0, 0, 40),
            (Number(grown, "Info", "curLevel"), Number(grown, "Info", "Exp"), Number(grown, "Info", "Coin"),
                Number(grown, "Info", "MaxExp")));
        Ask(Pages + "DysonSphere-RewardUpgrade.php", 2);
        Assert.Equal("You have had this already.", Refusal(Pages + "DysonSphere-RewardUpgrade.php", 2));
    }

    [Fact]
    public void What_the_wheel_has_in_its_left_luggage_comes_by_letter_after_its_week()
    {
        // Makes sure that there is no reward letter beforehand, so that the one found later can
        // only come from the wheel.
        Assert.Empty(Letters());
        // Puts a waiting prize straight into the records, as a real draw would bring a prize left
        // to chance.
        captain.Do(static own => own.Save(new WheelWin
            { WheelPrizeId = own.World.Tables.All<WheelPrize>()[0].WheelPrizeId, Date = own.Now, IsWaiting = true }));
        Assert.Single(Ask(Wheel + "GetRewardedFromTemp.php").GetProperty("Msg").GetProperty("Data").EnumerateArray());
        // The sixth day still belongs to the week. Only the seventh sends the prize, and it then
        // leaves the waiting list, so that it isn't to be had twice.
        captain.Clock.Move(TimeSpan.FromDays(6));
        Assert.Empty(Letters());
        captain.Clock.Move(TimeSpan.FromDays(1));
        Assert.Single(Letters());
        Assert.Empty(Ask(Wheel + "GetRewardedFromTemp.php").GetProperty("Msg").GetProperty("Data").EnumerateArray());

        IEnumerable<OvMessage> Letters()
        {
            // The result is dropped. The records are read for what reading them sets going, as no
            // page of the wheel is asked before the letters are counted.
            captain.Do(static own => own.All<LiveStand>());
            return captain.All<OvMessage>().Where(static letter => letter is { ActivityType: ActivityType.Reward });
        }
    }

    [Fact]
    public void What_the_wheel_brings_leaves_it_until_new_prizes_come()
    {
        // This reply is used again by Spent, which must therefore run before the wheel is turned a
        // second time.
        JsonElement won = Ask(Wheel + "Consume.php", 400702).GetProperty("Msg").GetProperty("Data");
        // Ten draws cost 210 credits, and 5000 - 210 = 4790.
        Assert.Equal((10, "10", 4790),
            (won.GetProperty("RewardedLog").GetArrayLength(), won.GetProperty("DrawInfo").GetProperty("DrawNum").GetString(), Spent()));
        Assert.Equal(10,
            won.GetProperty("RewardDesigns").EnumerateArray().Sum(static cell => int.Parse(cell.GetProperty("RewardedNum").GetString()!)));
        Assert.Equal(10, Ask(Wheel + "GetRewarded.php").GetProperty("Msg").GetProperty("Data").GetArrayLength());
        // Marks each prize as won far more often than the wheel holds it. The next draw then finds
        // the wheel empty and has to bring new prizes, which the reply reports as RefreshReward.
        captain.Change<PlayersWheel>(static wheel => wheel.WonCounts = [.. wheel.WonCounts.Select(static _ => 100)]);
        Assert.True(Ask(Wheel + "Consume.php", 400702).GetProperty("Msg").GetProperty("Data").TryGetProperty("RefreshReward", out _));
        // The renewal of the empty wheel didn't use up the free one. Renew returns the number
        // before its own request, so it gives 1 and then 0, and the second renewal still succeeds.
        Assert.Equal("1", Renew());
        Assert.Equal("0", Renew());
        captain.Change<PlayersWheel>(static wheel => wheel.Draws = 100);
        Assert.StartsWith("The wheel is dizzy.", Refusal(Wheel + "GetCurRewardDesigns.php", "0&refresh=1"));

        // Prizes may be ridudiv, too.
        int Spent() => captain.Get<OvUser>().Credits - won.GetProperty("RewardedTotal").EnumerateArray()
            .SelectMany(static total => OvResourceGroup.ParseRewardStrings(total.GetProperty("RewardString").GetString()))
            .Where(static reward => reward.resourceType == CurrencyType.Ridudiv).Sum(static reward => reward.quantity);

        string Renew()
        {
            string free = Ask(Wheel + "GetCurRewardDesigns.php").GetProperty("Msg").GetProperty("RefreshInfo")
                .GetProperty("FreeNum").GetString()!;
            Ask(Wheel + "GetCurRewardDesigns.php", "0&refresh=1");
            return free;
        }
    }

    [Fact]
    public void Wishes_of_the_star_party_come_true_in_their_order()
    {
        const string Party = "/WebApi/StarPartyService/";
        // These twenty pay for the first two wishes and not for the third, which needs what the
        // task brings.
        captain.Do(static player => player.Receive(new(CurrencyType.Item, 20, 63), Rest.Comes));
        Assert.Equal("This belongs to another element.", Wish("MakeWish", 101));
        Assert.Null(Wish("SelectAnimal", 1));
        Assert.Equal("Please choose your last rewards first.", Wish("MakeWish", 101));
        // A reward has to be one of those on offer. The string is sent by the player, so one with
        // a different item or amount is refused as missing.
        Assert.Equal(World.Missing, Wish("SelectAnimalReward", "108&rewardString=item:3713x9"));
        // The argument ends up in the request as it stands, so "&rewardString=" adds a second
        // parameter to it.
        string[] choices = ["108&rewardString=item:3852x1", "109&rewardString=item:3852x1", "110&rewardString=item:3853x1"];
        foreach (string choice in choices)
            Assert.Null(Wish("SelectAnimalReward", choice));
        Assert.Equal("Wishes come true one after the other.", Wish("MakeWish", 102));
        Assert.Null(Wish("MakeWish", 101));
        Assert.Null(Wish("MakeWish", 102));
        Assert.Equal("You need more paper stars for this. Tasks bring some.", Wish("MakeWish", 103));
        captain.Do(static player => TaskBook.Count(player, ObjectiveType.WinPVPBattles));
        Assert.Null(Wish("FinishTask", "700101&IsGetBack=0"));
        Assert.Null(Wish("MakeWish", 103));
        Assert.Null(Wish("JoinMeteorShower", 0));
        captain.Clock.Move(TimeSpan.FromDays(11));
        JsonElement party = captain.AskRegion(Party + "GetStarPartyInfo", 0);
        Assert.Equal((0, 3, 3),
            (Number(party, "StarCount"), party.GetProperty("LuckyUserList").GetArrayLength(),
                party.GetProperty("WishedStarPartyAnimalRewardSettingIdList").GetArrayLength()));

        // Gives null when the wish was granted, and the reason otherwise.
        string? Wish(string what, object argument) => captain.AskRegion(Party + what, argument).GetProperty("errorMessage").GetString();
    }

    [Fact]
    public void Everybody_who_watches_the_meteors_reads_the_same_winners()
    {
        const string Party = "/WebApi/StarPartyService/";
        Player other = Player.AtHome(4, server);
        Player[] guests = [captain, other];
        // Only the captain's clock was moved by the constructor. Both have to stand at the same
        // time to be at the same party.
        other.Clock.Move(captain.Now - other.Now);
        // Both join before either asks, since otherwise the first guest would count one watcher
        // fewer than the second.
        foreach (Player guest in guests) guest.AskRegion(Party + "JoinMeteorShower", 0);
        int neighbors = captain.See(static player => player.World.Tables.All<Captain>().Count);
        // The captains of the table watch as well, and the two guests are added to them.
        Assert.All(guests, guest =>
            Assert.Equal(neighbors + 2, Number(guest.AskRegion(Party + "GetStarPartyInfo", 0), "MeteorShowerJoinCount")));
        foreach (Player guest in guests) guest.Clock.Move(TimeSpan.FromDays(11));
        string[] winners = [.. guests.Select(static guest =>
            guest.AskRegion(Party + "GetStarPartyInfo", 0).GetProperty("LuckyUserList").GetRawText())];
        // Compares the raw text, so the winners have to agree in their order and details, too.
        Assert.Equal(winners[0], winners[1]);
    }

    [Fact]
    public void A_meteor_that_was_won_comes_also_after_the_party()
    {
        const string Party = "/WebApi/StarPartyService/";
        const int Days = 14;
        // The captains of the table and the player, who is the only guest here.
        int watchers = captain.See(static player => player.World.Tables.All<Captain>().Count) + 1;
        // The captain stands last on the list, and the draw follows from the first day.
        while (Almanac.Draw(watchers, captain.Now.DayOfYear, captain.Now.Year, 0) != watchers - 1)
            captain.Clock.Move(TimeSpan.FromDays(Days));
        captain.AskRegion(Party + "JoinMeteorShower", 0);
        captain.AskRegion(Party + "GetStarPartyInfo", 0);
        Assert.Equal(0, Meteors());
        captain.Clock.Move(TimeSpan.FromDays(Days));
        // The second request must not send the meteor again.
        for (int i = 0; i < 2; i++) captain.AskRegion(Party + "GetStarPartyInfo", 0);
        Assert.Equal(1, Meteors());

        int Meteors() =>
            captain.See(static player =>
                player.All<OvMessage>().Count(static letter => letter.MessageString?.Contains("meteor", StringComparison.Ordinal) == true));
    }

    private Dictionary<string, string> Remains() => Ask(Pages + "dailyshop-getremain.php").GetProperty("Msg").EnumerateObject()
        .ToDictionary(static item => item.Name, static item => item.Value.GetProperty("Remain").GetString()!);

    /// <summary>
    /// Takes the addresses from the routes of the server itself, so a new page with a fitting name
    /// is tested without being listed here. Upper and lower case count, which is why both spellings
    /// of the ending are asked for.
    /// </summary>
    private static IEnumerable<string> Paths(string end) => Dispatcher.FindAll([typeof(GameServer).Assembly]).Keys
        .Where(path =>
            path.StartsWith("/php/", StringComparison.Ordinal) && path.EndsWith(end, StringComparison.Ordinal)
            && !path.Contains("DoubleFestival", StringComparison.Ordinal));

    private void Buy(int promotion) => Assert.Null(TryToBuy(promotion));

    /// <summary>
    /// Gives null when the purchase went through, and the reason otherwise. The key is new each
    /// time, so that a repeated purchase is judged as a second one and not as the same transaction.
    /// </summary>
    private string? TryToBuy(int promotion) => captain.Ask("/UserService/PurchaseRidudiv4",
        ("productId", captain.See(own => own.World.Get<OvPromotionDesign>(promotion).ProductKey)), ("promotionDesignId", promotion),
        ("transactionKey", Guid.NewGuid())).Refusal();

    /// <summary>
    /// Finds letters by the beginning of their text and returns what they carry. Letters without a
    /// text are passed over.
    /// </summary>
    private string[] Letters(string activity) => [.. captain.All<OvMessage>()
        .Where(letter => letter.MessageString?.StartsWith(activity, StringComparison.Ordinal) == true)
        .Select(static letter => letter.ActivityArgument)];

    private string[] Gifts() => [.. captain.All<OvMessage>().Where(static letter => letter.ActivityType == ActivityType.Reward)
        .Select(static letter => letter.ActivityArgument)];

    /// <summary>
    /// Follows the names down into the reply. The value has to be a JSON number: states that are
    /// sent as text, such as "3", make GetInt32 throw and are read with GetString instead.
    /// </summary>
    private static int Number(JsonElement reply, params string[] way) =>
        way.Aggregate(reply, static (part, name) => part.GetProperty(name)).GetInt32();

    /// <summary>
    /// Code 1 means success. Anything else fails the test with the path and the whole reply, so a
    /// bare call of Ask is already a check. Without an argument, 0 is sent.
    /// </summary>
    private JsonElement Ask(string path, object? argument = null)
    {
        JsonElement reply = captain.AskRegion(path, argument ?? 0);
        Assert.True(reply.TryGetProperty("Code", out JsonElement code) && code.GetInt32() == 1, $"{path}: {reply}");
        return reply;
    }

    /// <summary>
    /// Doesn't look at the code. Where a successful reply has an object as its Msg, GetString
    /// throws, so a request that is granted by mistake fails the test there.
    /// </summary>
    private string? Refusal(string path, object? argument = null) => captain.AskRegion(path, argument ?? 0).GetProperty("Msg").GetString();
}
