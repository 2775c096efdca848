using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Offers;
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
