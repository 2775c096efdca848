using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests.Net.Account;

public sealed class ClockRepairTests
{
    private const int MiningLaser = 6, Parcel = 3712;

    [Theory]
    [InlineData(5)]
    [InlineData(72)]
    public void What_was_begun_while_the_clock_ran_ahead_ends_in_its_time_once_that_is_right(int hours)
    {
        TimeSpan ahead = TimeSpan.FromHours(hours), minute = TimeSpan.FromMinutes(1);
        Player player = Player.AtHome(shipLevel: 4);
        player.Clock.Move(ahead);
        player.Play();
        player.Do(static own =>
        {
            RoomDesign goal = own.World.Get<RoomDesign>(MiningLaser);
            OvMainRoom room = own.All<OvMainRoom>()[0];
            Orvane.Model.Rules.Ships.RoomWorks.Begin(room, goal, own.Now);
            own.Save(room);
            OvShip ship = own.Get<OvShip>();
            ship.Hp = 0;
            ship.UpdateDate = own.Now;
            ship.OriginalStarSystemArrivalDate = own.Now.AddMinutes(2);
            own.Save(ship);
            OvMainCharacter pupil = own.All<OvMainCharacter>()[0];
            pupil.TrainingEndDate = own.Now.AddHours(1);
            own.Save(pupil);
            own.Save(new OvResearch { ResearchDesignId = 1, ResearchStartDate = own.Now });
            own.Save(new UserFleetCollection { StartDate = own.Now });
            own.Save(new OvSale { StatusDate = own.Now, ItemDesignId = Parcel, Quantity = 1, RidudivValue = int.MaxValue });
            own.Change(static user => user.CooldownExpiryDate = user.LastHeartBeatDate.AddHours(1));
            SeasonBook.SellPass(own);
        });
        DateTime[] rocks = Rocks(player);
        Assert.NotEmpty(rocks);
        player.Clock.Move(-ahead);
        player.Play();
        player.Do(own =>
        {
            OvShip ship = own.Get<OvShip>();
            Assert.All([ship.UpdateDate, own.All<OvMainRoom>()[0].ConstructionStartDate, own.All<OvResearch>()[^1].ResearchStartDate,
                own.All<UserFleetCollection>()[0].StartDate, own.All<OvSale>()[0].StatusDate,
                own.Get<OvUser>().UserSeason!.PurchaseVIPDate],
                begin => Assert.InRange(begin, own.Now - minute, own.Now));
            Assert.InRange(own.Get<OvUser>().CooldownExpiryDate, own.Now, own.Now + (60 * minute));
            Assert.InRange(ship.OriginalStarSystemArrivalDate, own.Now + minute, own.Now + (2 * minute));
            Assert.InRange(own.All<OvMainCharacter>()[0].TrainingEndDate, own.Now + (59 * minute), own.Now + (60 * minute));
        });
        Assert.All(Rocks(player).Zip(rocks), pair => Assert.InRange(pair.First, DateTime.MinValue, pair.Second - ahead + minute));
        // New ones come as they would have.
        HashSet<int> seen = [.. player.All<OvSystemMarker>().Select(static marker => marker.StarSystemMarkerId)];
        player.Clock.Move(TimeSpan.FromHours(24));
        Assert.Contains(player.All<OvSystemMarker>(), marker => !seen.Contains(marker.StarSystemMarkerId));
    }

    [Fact]
    public void The_till_neither_gains_nor_loses_by_a_clock_that_was_wrong_for_a_year()
    {
        Player player = Player.AtHome(shipLevel: 1);
        int held = Held();
        foreach (int days in new[] { 365, -365, 365, -365 })
        {
            player.Clock.Move(TimeSpan.FromDays(days));
            player.ComeBack();
        }
        Assert.InRange(Held(), held - 1, held + 1);

        int Held() => TillHours.Held(player.Get<OvUser>(), player.Now);
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_holds_one_day_back()
    {
        Player player = Player.AtHome(shipLevel: 1);
        player.Clock.Move(TimeSpan.FromDays(365));
        player.ComeBack();
        SpendDay();
        player.Clock.Move(TimeSpan.FromDays(-365));
        player.ComeBack();
        Assert.True(IsSpent());
        player.Clock.Move(TimeSpan.FromDays(2));
        player.ComeBack();
        Assert.False(IsSpent());
        Assert.Equal(player.Now, player.Get<OvUser>().LastLoginDate, TimeSpan.FromMinutes(1));

        void SpendDay() => player.Do(static own =>
        {
            OvUser user = own.Today;
            user.ServerDrawsUsedToday = 1;
            own.Save(user);
        });

        bool IsSpent()
        {
            bool isSpent = false;
            player.Do(own => isSpent = own.Today.ServerDrawsUsedToday > 0);
            return isSpent;
        }
    }

    [Fact]
    public void Nothing_waits_for_the_year_that_the_clock_had_shown()
    {
        Player player = Player.AtHome(shipLevel: 4);
        player.Clock.Move(TimeSpan.FromDays(365));
        player.ComeBack();
        player.Do(static own =>
        {
            own.Change(user =>
                user.LastCatalogPurchaseDate = user.LastPurchaseDate = user.LastVipClaimDate = user.AllianceJoinDate = own.Now);
            LastVisit visit = own.Get<LastVisit>();
            visit.Date = own.Now;
            own.Save(visit);
            own.Save(new LegendDay { Date = own.Now.Date });
            own.Save(new Loan { Date = own.Now });
            own.Save(new Demotion { Date = own.Now });
            own.Save(new Situation { SituationCategory = SituationCategory.User, FromDate = own.Now, ResetDate = own.Now });
        });
        player.Clock.Move(TimeSpan.FromDays(-365));
        player.ComeBack();
        player.Do(static own =>
        {
            OvUser user = own.Get<OvUser>();
            Assert.All([user.LastCatalogPurchaseDate, user.LastPurchaseDate, user.LastVipClaimDate, user.AllianceJoinDate,
                own.Get<LegendDay>().Date, own.Get<LastVisit>().Date, own.Get<Loan>().Date, own.Get<Demotion>().Date,
                .. own.All<Situation>().Where(static luck => luck.SituationCategory == SituationCategory.User)
                    .SelectMany(static luck => new[] { luck.FromDate, luck.ResetDate })],
                date => Assert.InRange(date, own.Now.AddDays(-2), own.Now.AddDays(1)));
        });
    }

    /// <summary>Where the clock runs ahead, another one is opened meanwhile.</summary>
    [Theory]
    [InlineData(-7)]
    [InlineData(-48)]
    [InlineData(7)]
    [InlineData(24 * 365)]
    public void A_visit_with_a_wrong_clock_takes_nothing_from_a_bottled_lucky_time(int hours)
    {
        const int Tailwind = 3911, Wednesday = 3912;
        Player player = Player.AtHome(shipLevel: 4);
        player.ComeBack();
        Open(Tailwind);
        player.Clock.Move(TimeSpan.FromHours(hours));
        player.ComeBack();
        if (hours > 0) Open(Wednesday);
        player.Clock.Move(TimeSpan.FromHours(-hours));
        player.ComeBack();
        Situation[] lucky = [.. player.All<Situation>().Where(static luck => luck.SituationCategory == SituationCategory.User)];
        Assert.Equal(hours > 0 ? 2 : 1, lucky.Length);
        Assert.All(lucky, luck => Assert.True(luck.Holds(player.Now) && luck.EndDate >= player.Now + SituationRules.Bottled));

        void Open(int bottle)
        {
            OvMainItem item = player.Save(new OvMainItem { ItemDesignId = bottle, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
            Assert.Null(player.Ask("/ItemService/ActivateItem3", ("itemId", item.ItemId)).Refusal());
        }
    }

    [Theory]
    [InlineData(-7)]
    [InlineData(7)]
    public void What_was_won_on_the_map_comes_by_letter_also_after_a_visit_with_a_wrong_clock(int hours)
    {
        Player player = Player.AtHome(shipLevel: 4);
        string title = player.Do(static own =>
        {
            OvSystemMarker stray = own.All<OvSystemMarker>().First(static marker => marker.MarkerType == MarkerType.NPCShip);
            Sky.Complete(own, stray);
            return stray.Title;
        });
        foreach (int move in new[] { 10, hours, -hours, 24 * 3 })
        {
            player.Clock.Move(TimeSpan.FromHours(move));
            player.ComeBack();
            player.All<OvSystemMarker>();
        }
        Assert.Single(player.All<OvMessage>(), letter => letter.MessageString == $"\"{title}\": it is still yours.");
    }

    [Fact]
    public void Whoever_has_written_while_the_clock_ran_ahead_goes_on_answering()
    {
        Player player = Player.AtHome();
        foreach (int days in new[] { 365, -365 })
        {
            player.Clock.Move(TimeSpan.FromDays(days));
            player.Do(static own => PrivateTalk.Write(own, Friend(own), new() { MessageString = "Kettle?" }));
        }
        Assert.Equal(2, player.See(static own => own.All<OvMessage>().Count(letter => letter.UserId == Friend(own))));

        static int Friend(Orvane.LocalServer.Player own) => own.World.Tables.All<Captain>()[0].CaptainId;
    }

    [Fact]
    public void A_fleet_goes_on_with_its_task_its_weekly_gift_and_its_recruits()
    {
        Player player = Player.AtHome(shipLevel: 4);
        Assert.Null(player.Found("The Wet Paint").Refusal());
        player.Clock.Move(TimeSpan.FromDays(365));
        player.ComeBack();
        Look();
        player.Clock.Move(TimeSpan.FromDays(-365));
        player.ComeBack();
        player.Do(static own =>
        {
            DateTime[] arrivals = Arrivals(own);
            Assert.Contains(arrivals, arrival => arrival > own.Now);
            // Another member who was there comes back.
            ClockRepair.Settle(own, own.Now.AddDays(365));
            Assert.Equal(arrivals, Arrivals(own));
        });
        player.Clock.Move(TimeSpan.FromDays(8));
        Look();
        player.Do(static own =>
        {
            int fleet = own.Get<OvUser>().AllianceId;
            Assert.NotEmpty(Members.Neighbors(own.World, fleet));
            Assert.All(own.World.All<AllianceTask>(fleet), task => Assert.InRange(task.UpdateDate, own.Now.AddDays(-8), own.Now));
            Assert.Contains(FleetNews.Of(own.World, fleet),
                line => line.ActivityType == ActivityType.Gift && line.MessageDate == own.Now);
        });

        static DateTime[] Arrivals(Orvane.LocalServer.Player own) =>
            [.. own.World.Player(own.Get<OvUser>().AllianceId).All<Recruit>().Select(static recruit => recruit.JoinDate)];

        void Look() => player.Do(static own =>
        {
            int fleet = own.Get<OvUser>().AllianceId;
            Recruits.Admit(own.World, own.World.Get<OvAlliance>(fleet));
            FleetTasks.Of(own);
            FleetGifts.BringFromNeighbors(own.World, fleet);
        });
    }

    /// <summary>Nobody gets a reward twice by it either.</summary>
    [Theory]
    [InlineData(365, 1, TaskCategory.BattlePassDaily, TaskCategory.BattlePassDailyReroll)]
    [InlineData(365, 31, TaskCategory.Fleet)]
    [InlineData(31, 30, TaskCategory.Fleet)]
    [InlineData(275, 274, TaskCategory.BattlePassSeason)]
    public void Tasks_that_were_done_while_the_clock_ran_ahead_begin_anew_with_their_next_turn(
        int daysAhead, int days, params TaskCategory[] kinds)
    {
        Player player = Player.AtHome(shipLevel: 6);
        player.Clock.Move(TimeSpan.FromDays(daysAhead));
        player.ComeBack();
        player.Do(own =>
        {
            foreach (OvTask task in Tasks(own))
            {
                task.Collected = true;
                own.Save(task);
            }
        });
        player.Clock.Move(TimeSpan.FromDays(-daysAhead));
        player.ComeBack();
        player.Do(own => Assert.All(Tasks(own), static task => Assert.True(task.Collected)));
        player.Clock.Move(TimeSpan.FromDays(days));
        player.Do(own => Assert.All(Tasks(own), static task => Assert.False(task.Collected)));

        OvTask[] Tasks(Orvane.LocalServer.Player own)
        {
            OvTask[] all = [.. TaskBook.Of(own).Where(task => kinds.Contains(own.World.Get<TaskDesign>(task.TaskDesignId).TaskCategory))];
            Assert.NotEmpty(all);
            return all;
        }
    }

    /// <summary>It is the first day of a season and of a month, in the middle of a week.</summary>
    [Theory]
    [InlineData(13)]
    [InlineData(48)]
    [InlineData(48, 120)]
    [InlineData(120, 48)]
    [InlineData(24 * 365)]
    public void Visits_with_a_clock_that_is_behind_leave_todays_tasks_as_they_are(params int[] hours)
    {
        Player player = Player.AtHome(shipLevel: 6);
        player.Clock.Move(new DateTime(2026, 7, 1, 12, 0, 0) - player.Now);
        player.Do(static own =>
        {
            foreach ((int i, OvTask task) in TaskBook.Of(own).Index())
            {
                task.Collected = i % 2 == 0 || own.World.Get<TaskDesign>(task.TaskDesignId).ObjectiveAmount == 1;
                task.ProgressValue = 1;
                own.Save(task);
            }
        });
        string[] tasks = Look();
        foreach (int behind in hours)
        {
            player.Clock.Move(TimeSpan.FromHours(-behind));
            Look();
            player.Clock.Move(TimeSpan.FromHours(behind));
            Assert.Equal(tasks, Look().Intersect(tasks));
        }
        player.Clock.Move(TimeSpan.FromDays(1));
        Assert.NotEqual(tasks, Look().Intersect(tasks));

        string[] Look()
        {
            player.ComeBack();
            return player.Do(static own =>
            {
                TaskBook.Of(own);
                return own.All<OvTask>().Select(static task => task.Serialize()).ToArray();
            });
        }
    }

    /// <summary>After nine months the same pattern comes again.</summary>
    [Theory]
    [InlineData(92)]
    [InlineData(275)]
    [InlineData(-92)]
    public void Each_season_keeps_its_points_and_its_pass_whatever_the_clock_showed_meanwhile(int days)
    {
        Player player = Player.AtHome(shipLevel: 6);
        player.GiveSeason(points: 48, hasPass: true);
        Assert.Equal((0, false), GoOn(days));
        player.Do(SeasonBook.SellPass);
        Assert.Equal((48, true), GoOn(-days));
        // A pass that was bought ahead of its season counts from that one's first day on.
        Assert.Equal((0, days == 92), GoOn(40));
        // What was reached and not fetched comes once.
        Assert.Single(player.All<OvMessage>(), static letter => letter.MessageString.Contains("You left these in its drawers"));
        // Each season that was seen has brought its gift, but for the one that the player began with.
        Assert.Equal(days == 92 ? 1 : 2,
            player.All<OvMessage>().Count(static letter => letter.MessageString.Contains("Everybody gets one")));

        (int Points, bool HasPass) GoOn(int days)
        {
            player.Clock.Move(TimeSpan.FromDays(days));
            player.ComeBack();
            return player.See(static own => (own.Today.UserSeason!.Points, own.Today.UserSeason.IsVIP));
        }
    }

    private static DateTime[] Rocks(Player player) =>
        [.. player.All<OvSystemMarker>().OrderBy(static marker => marker.StarSystemMarkerId).Select(static marker => marker.ExpiryDate)];
}
