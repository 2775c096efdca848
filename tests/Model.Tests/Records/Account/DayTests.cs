/*
 * Checks the values of users, fleets and shop offers that depend on the calendar or on the game's
 * settings. The TestWorld supplies the clock, the current user, the ship and the settings, so a
 * test sets these before it reads a computed property. Properties with the Server prefix hold what
 * was received, while their namesakes without it also take the day into account. Changing
 * world.Now is therefore enough to change an answer without touching the record.
 */
using Orvane.Model.Designs.Ships;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Tests.Records.Account;

public sealed class DayTests
{
    private readonly TestWorld world = new();

    /// <summary>
    /// What counts is the date and not the time elapsed: one second across midnight clears the
    /// counters, while nearly 24 hours within a day keep them. A record dated after the clock keeps
    /// its counters too, and one with the minimum date counts as old.
    /// </summary>
    [Theory]
    [InlineData("2029-12-31T23:59:59", "2030-01-01T00:00:00", 0)]
    [InlineData("2030-01-01T00:00:00", "2030-01-01T23:59:59", 5)]
    [InlineData("2030-01-02T00:00:00", "2030-01-01T12:00:00", 5)] // the server is already in the next day
    [InlineData("0001-01-01T00:00:00", "2030-01-01T12:00:00", 0)]
    public void Daily_counters_end_with_their_day(string counted, string now, int left)
    {
        world.Now = DateTime.Parse(now);
        // Each source is set up to yield 5: the plain counters directly, the missions by naming 7
        // five times, the situations by a quantity of 5. One expected number then serves for all
        // ten.
        OvUser user = new()
        {
            UpdateDate = DateTime.Parse(counted), ServerDrawsUsedToday = 5, ServerTaskRerollCount = 5, ServerFreeRidudivReceivedToday = 5,
            ServerDailyChallengeWinStreak = 5, ServerDailyRewardStatus = 5, DailyMissionsAttemptedString = "7,7,7,7,7",
            SituationOccurrencesString = "situation:3x5",
            ServerDailyPVPAttacks = 5, ServerTotalBattleSearches = 5, ServerTournamentBonusScore = 5,
        };
        Assert.Equal(Enumerable.Repeat(left, 10), [user.DailyPVPAttacks, user.TotalBattleSearches, user.TournamentBonusScore,
            user.DrawsUsedToday, user.TaskRerollCount, user.FreeRidudivReceivedToday,
            user.DailyChallengeWinStreak, user.DailyRewardStatus, user.DailyMissionsAttempted.GetValueOrDefault(7),
            user.SituationOccurrences.Sum(entry => entry.quantity)]);
    }

    /// <summary>
    /// Zero is the telling case: a merge that took 0 for "nothing told" would keep yesterday's 5.
    /// </summary>
    [Theory, InlineData(0), InlineData(1)]
    public void A_reply_after_midnight_does_not_bring_the_old_counters_back(int told)
    {
        world.Now = DateTime.Parse("2030-01-01T00:00:02");
        OvUser user = new()
        {
            UpdateDate = DateTime.Parse("2029-12-31T22:00:00"),
            ServerDrawsUsedToday = 5,
            ServerDailyPVPAttacks = 5,
            DailyMissionsAttemptedString = "7",
        };
        user.MapAllDataFromUser(new()
            { UpdateDate = DateTime.Parse("2030-01-01T00:00:01"), ServerDrawsUsedToday = told, ServerDailyPVPAttacks = told });
        // The stored values are compared, because the day-dependent ones could read 0 for a reason
        // that has nothing to do with the merge.
        Assert.Equal((told, told), (user.ServerDrawsUsedToday, user.ServerDailyPVPAttacks));
    }

    /// <summary>
    /// The level picks an entry of the price list, counted from 1 and held within its ends: level 3
    /// takes the third, 30, level 5 falls back to that last one, and level 0 takes the first, 10.
    /// </summary>
    [Theory]
    [InlineData(1, 10)]
    [InlineData(3, 30)]
    [InlineData(5, 30)]
    [InlineData(0, 10)]
    public void A_search_for_a_battle_costs_by_the_level_of_the_ship(int level, int cost)
    {
        world.With(1, new ShipDesign { ShipLevel = level });
        world.User = new() { Id = 4 };
        world.Ship = new OvMainShip { ShipDesignId = 1 };
        world.Settings = new() { CostStringToSearch = "mineral:10,mineral:0,mineral:30" };
        Assert.Equal(cost, world.User.CurrentBattleSearchCost?.quantity);
        // The price exists for the current user only; user 5 isn't the one in the world and gets
        // null.
        Assert.Null(new OvUser { Id = 5 }.CurrentBattleSearchCost);
    }

    [Theory]
    [InlineData(2, 1)]
    [InlineData(3, 2)]
    [InlineData(1, 3)]
    [InlineData(4, 0)] // no division
    [InlineData(9, 0)]
    public void Fleets_are_ranked_by_division_and_score_in_the_finals(int fleet, int place)
    {
        // A lower division number goes first and the score decides within a division. Fleet 1 has
        // 50 points but division 2, so it comes third, behind fleet 3 with 10 points in division
        // 1. Fleet 4 has the highest score but no division, and fleet 9 doesn't exist; both get 0.
        foreach ((int id, int division, int score) in new[] { (1, 2, 50), (3, 1, 10), (2, 1, 40), (4, 0, 90) })
            world.With(id, new OvAlliance { AllianceId = id, DivisionDesignId = division, Score = score });
        world.Settings = new() { TournamentFinalDuration = 7 };

        // January has 31 days, so a final of 7 days covers the 25th to the 31st. One second into
        // the 25th there is a ranking; an hour before that midnight there is none.
        world.Now = new(2030, 1, 25, 0, 0, 1);
        Assert.Equal(place, new OvUser { AllianceId = fleet }.AllianceRanking);
        world.Now = new(2030, 1, 24, 23, 0, 0);
        Assert.Equal(0, new OvUser { AllianceId = fleet }.AllianceRanking);
    }

    [Fact]
    public void Nobody_is_an_administrator_by_an_icon_that_was_never_set() =>
        Assert.False(new OvUser { UserType = UserType.Verified }.IsAdmin);

    [Fact]
    public void What_is_sold_out_takes_its_price_with_it()
    {
        // Prices belong to items by position. Item 2 has quantity 0 and goes together with the 20;
        // if only the item were dropped, item 3 would be paired with 20 instead of 30.
        LiveOps today = new() { CargoItemsString = "item:1x2|item:2x0|item:3x1", CargoPricesString = "ridudiv:10|ridudiv:20|ridudiv:30" };
        Assert.Equal([(1, 10), (3, 30)], today.CargoItems.Zip(today.CargoPrices, (item, price) => (item.resourceId, price.quantity)));
    }
}
