/*
 * Flies a captain between the stars and checks travelling, exploring and the markers on the map.
 * Go and Pass are the two moves of a voyage: one gives the order, the other lets the time run that
 * it takes. Know writes stars down as explored where the way there isn't the point. Arrival times
 * are compared exactly, as no time passes but through the clock. Markers are found by their type
 * and then collected or bought from through the galaxy service, first from the wrong place and
 * then from the right one.
 */
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.Model.Designs.Galaxy;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Galaxy;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Shared.Enums;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.ServerTests.Galaxy;

public sealed class VoyageTests
{
    private const string NoWay = "There is no way to this star system yet. Please explore the ones before it.";

    /// <summary>
    /// New for each test, as xUnit makes an instance for each, so no voyage starts where another
    /// ended.
    /// </summary>
    private readonly Player player = Player.AtHome(shipLevel: 4);

    [Fact]
    public void A_captain_flies_on_over_what_they_have_explored()
    {
        Assert.Equal(NoWay, Go(2).Refusal()); // Doorstep takes two minutes
        Pass(120);
        Assert.Null(Go(2).Refusal());
        OvShip ship = player.Get<OvShip>();
        // At the first departure the ship leaves star 1, and the next star is also the last one of
        // the way.
        Assert.Equal((1, 1, 2, 2),
            (ship.OriginStarSystemId, ship.FromStarSystemId, ship.NextStarSystemId, ship.DestinationStarSystemId));
        // Star 1 is explored after its two minutes. Star 2 has a record with 0 already, although
        // the ship has only just set out.
        Assert.Equal([100, 0], player.All<OvUserStarSystem>().Select(static system => system.ExplorationPercentage));
        // Just the flight to star 2. Having arrived isn't enough for star 3: exploring takes the
        // 120 seconds that follow.
        Pass(60);
        Assert.Equal(NoWay, Go(3).Refusal());
        Pass(120);
        Assert.Null(Go(3).Refusal());
        Assert.Equal(player.Now.AddSeconds(120), player.Get<OvShip>().OriginalStarSystemArrivalDate);
    }

    [Fact]
    public void A_ship_that_turns_back_flies_to_the_next_star_first()
    {
        Know(1, 2, 3, 4);
        Go(4); // 60, 120 and 300 seconds
        // Of the 100 seconds, 60 went to star 2 and 40 to the way to star 3, which takes 120, so
        // 80 are left.
        Pass(100);
        Go(1);
        OvShip ship = player.Get<OvShip>();
        Assert.Equal((2, 3, 1), (ship.FromStarSystemId, ship.NextStarSystemId, ship.DestinationStarSystemId));
        // First the 80 seconds on to star 3, then back over 120 and 60: 260 in all.
        Assert.Equal(player.Now.AddSeconds(80 + 120 + 60), ship.OriginalStarSystemArrivalDate);
        Pass(10);
        Go(3);
        // Ten of the 80 seconds have gone by, so 70 are left. With star 3 as the goal the ship
        // just flies on, and the way back is dropped.
        Assert.Equal(player.Now.AddSeconds(70), player.Get<OvShip>().OriginalStarSystemArrivalDate);
    }

    [Fact]
    public void Hurry_costs_what_is_left_of_the_way_and_of_the_exploration()
    {
        // Star 5 stays unexplored, and 7 can be reached all the same.
        Know(1, 2, 3, 4, 6);
        int credits = player.Get<OvUser>().Credits;
        Go(7);
        // The record of star 7 is there as soon as the ship is on its way, so exploring can be
        // asked for too early, as the next line does.
        int star = player.All<OvUserStarSystem>().Single(static system => system.StarSystemId == 7).UserStarSystemId;
        Assert.Equal("Your ship has to be there.", Explore().Refusal());
        Assert.Null(player.Ask("/GalaxyService/SpeedUpTravelling").Refusal());
        Assert.Equal((7, player.Now), (player.Get<OvShip>().DestinationStarSystemId, player.Get<OvShip>().OriginalStarSystemArrivalDate));
        // The price of the flight alone, noted so that the exploration can be seen to cost
        // something on top.
        int paid = credits - player.Get<OvUser>().Credits;
        Assert.True(paid > 1);
        Assert.Equal("100", (string?)Explore().Element("UserStarSystem")!.Attribute("ExplorationPercentage"));
        Assert.True(player.Get<OvUser>().Credits < credits - paid);

        XElement found = player.Ask("/MissionService/CollectExplorationReward", ("missionDesignId", 801));
        Assert.Equal("80101", (string?)found.Element("MissionEvent")!.Attribute("MissionEventId"));
        Assert.NotEmpty(found.Elements("Item"));
        // The reward of a mission can be had only once, though the ship is still at the star.
        Assert.Equal("You have found this already.",
            player.Ask("/MissionService/CollectExplorationReward", ("missionDesignId", 801)).Refusal());

        XElement Explore() => player.Ask("/GalaxyService/SpeedUpExploring", ("userStarSystemId", star));
    }

    [Fact]
    public void The_sky_goes_by_the_clock_and_is_the_same_for_all_who_can_go_there()
    {
        Player other = Player.AtHome(shipLevel: 4);
        // Twelve looks, five hours apart.
        for (int hours = 0; hours < 60; hours += 5)
        {
            // Brings the second captain to the same moment, since the sky is compared by time.
            other.Clock.Move(player.Now - other.Now);
            string[] seen = Sky(player);
            Assert.Equal(seen, Sky(other));
            Assert.Contains(seen, text => text.Contains("NPCShip"));
            Pass(5 * 3600);
        }
        // After 60 hours fewer than 10 markers may be left, so old ones have to be cleared away.
        Assert.True(player.All<OvSystemMarker>().Count < 10);
    }

    [Fact]
    public void A_clock_that_was_put_forward_and_back_brings_nothing_twice()
    {
        TimeSpan ahead = TimeSpan.FromHours(30);
        HashSet<int> seen = [];
        for (int look = 0; look < 4; look++)
        {
            // The looks go: now, 30 hours ahead, back again, ahead again.
            player.Clock.Move(look % 2 == 1 ? ahead : look == 0 ? TimeSpan.Zero : -ahead);
            Sky(player);
            int[] sky = [.. player.All<OvSystemMarker>().Select(static marker => marker.StarSystemMarkerId)];
            // The first two looks gather what belongs to either time. From the third on, each
            // marker must be one of those, with the same id.
            Assert.True(look < 2 || sky.All(seen.Contains));
            seen.UnionWith(sky);
        }
    }

    [Fact]
    public void What_is_on_the_map_already_is_called_in_the_language_that_the_player_chooses()
    {
        Know(1, 2, 3, 4, 5, 6, 7, 8);
        player.Ask("/UserService/UpdateUserLanguageKey", ("languageKey", "de"));
        Assert.Contains(player.All<OvSystemMarker>(), static marker => marker.Title == "Ein größerer Stein");
    }

    [Fact]
    public void What_a_full_ship_can_not_take_of_a_find_is_lost_unless_it_can_take_nothing()
    {
        Know(1, 2, 3, 4, 5, 6, 7, 8);
        OvSystemMarker rock = player.All<OvSystemMarker>().First(marker => marker.MarkerType == MarkerType.Mining);
        // Waits until the rock is ripe. The cast cuts off parts of a second, so one second is
        // added, or the ship might come too early.
        if (rock.CompletionDate > player.Now) Pass((int)(rock.CompletionDate - player.Now).TotalSeconds + 1);
        // The ship starts at star 1, so a rock there needs no flight.
        if (rock.DestinationStarSystemId != 1) Go(rock.DestinationStarSystemId);
        player.Ask("/GalaxyService/SpeedUpTravelling");
        // As many pieces as the ship can hold, so that not one more fits.
        player.Do(static own => own.Receive(new(CurrencyType.Item, own.Ship.ItemCapacity, 3711), Rest.Comes));
        int ridudiv = player.Get<OvUser>().Credits, letters = player.All<OvMessage>().Count;
        // Nothing of this find fits, so it is refused and the marker keeps it for another try.
        Assert.StartsWith("Your ship has no place for this, so the reward waits", Collect("item:3711x2").Refusal());
        // The items don't fit but the ridudiv do, so the find is taken. The reply names only what
        // was received, and no letter comes for the rest.
        XElement reply = Collect("item:3711x2|ridudiv:3");
        Assert.Equal("ridudiv:3", (string?)reply.Element("StarSystemMarker")!.Attribute("RewardString"));
        Assert.Equal((ridudiv + 3, letters), (player.Get<OvUser>().Credits, player.All<OvMessage>().Count));

        // Puts a new find into the same marker before collecting. That works a second time because
        // the refused try left it uncollected.
        XElement Collect(string find)
        {
            player.Change<OvSystemMarker>(found => found.RewardString = find, rock.StarSystemMarkerId);
            return player.Ask("/GalaxyService/CollectMarker2", ("starSystemMarkerId", rock.StarSystemMarkerId));
        }
    }

    [Fact]
    public void Ripe_work_is_collected_once_and_only_by_who_is_there()
    {
        Know(1, 2, 3, 4, 5, 6, 7, 8);
        // First throws if no such marker is on the map, so the stars up to 8 are made known
        // beforehand.
        OvSystemMarker rock = player.All<OvSystemMarker>().First(marker => marker.MarkerType == MarkerType.Mining);
        XElement Collect() => player.Ask("/GalaxyService/CollectMarker2", ("starSystemMarkerId", rock.StarSystemMarkerId));
        if (rock.CompletionDate > player.Now) Pass((int)(rock.CompletionDate - player.Now).TotalSeconds + 1);
        // Only a rock at another star can show the refusal from afar.
        if (rock.DestinationStarSystemId != 1)
        {
            Assert.Equal("Your ship has to be there.", Collect().Refusal());
            Go(rock.DestinationStarSystemId);
            player.Ask("/GalaxyService/SpeedUpTravelling");
        }
        XElement reply = Collect();
        Assert.Equal("true", (string?)reply.Element("StarSystemMarker")!.Attribute("IsCollected"));
        Assert.Contains(reply.Elements("Item"), item => (string?)item.Attribute("ItemDesignId") == "7");
        // The marker has been used up, so the second try finds nothing rather than a second
        // reward.
        Assert.Equal("That isn't there any more.", Collect().Refusal());
    }

    [Fact]
    public void A_merchant_sells_each_thing_once_for_its_price()
    {
        while (!player.All<OvSystemMarker>().Any(marker => marker.MarkerType == MarkerType.MerchantShip)) Pass(3600);
        OvSystemMarker merchant = player.All<OvSystemMarker>().First(marker => marker.MarkerType == MarkerType.MerchantShip);
        // Names the goods only where the test wants them compared with the offer; by default they
        // are left empty.
        XElement Buy(int offer, string goods = "") => player.Ask("/GalaxyService/PurchaseFromMarker3",
            ("starSystemMarkerId", merchant.StarSystemMarkerId), ("argument", offer), ("purchaseItemString", goods),
            ("ridudivConversion", false));
        OvShip ship = player.Get<OvShip>();
        // The ship is set down by hand as arrived, so that only its place can be the reason for a
        // refusal.
        ship.OriginalStarSystemArrivalDate = player.Now;
        ship.DestinationStarSystemId = FarFrom(merchant);
        player.Save(ship);
        Assert.Equal("Your ship has to be there.", Buy(0).Refusal());
        // Meets the merchant at the star they sail to next.
        ship.DestinationStarSystemId = merchant.NextStarSystemId;
        player.Save(ship);
        (int ore, int price) = (merchant.Costs[0].resourceId, merchant.Costs[0].quantity);
        Assert.StartsWith("Not enough ", Buy(0).Refusal());
        // Four more than the price, and these 4 must be left after the purchase. The wrong goods
        // in between must cost nothing.
        player.Save(new OvMainItem { ItemDesignId = ore, Quantity = price + 4, ShipId = ship.ShipId });
        Assert.Equal("The merchant has something else today.", Buy(0, "item:3").Refusal());
        XElement reply = Buy(0, merchant.Rewards[0].rewardString);
        // Offer 0 shows as 1 in the flags, and from then on it can't be bought again.
        Assert.Equal("1", (string?)reply.Element("StarSystemMarker")!.Attribute("PurchaseFlags"));
        Assert.Equal(4, player.All<OvItem>().First(item => item.ItemDesignId == ore).Quantity);
        Assert.Equal("You have bought this already.", Buy(0).Refusal());
        // Offer 7 is there but closed to this captain, while -1 lies outside the list; each has
        // its own refusal.
        Assert.Equal("This offer is for members.", Buy(7).Refusal());
        Assert.Equal("The merchant doesn't have that.", Buy(-1).Refusal());

        // Their shop stays open to whoever is in it, also when they sail on and rest at the next star.
        DateTime arrival = player.Get<OvSystemMarker>(merchant.StarSystemMarkerId).OriginalStarSystemArrivalDate;
        // A second before the merchant arrives, a second after and an hour after. Each time the
        // refusal must be about the earlier purchase and not about the ship's place.
        foreach (int seconds in new[] { -1, 1, 3600 })
        {
            Pass((int)(arrival.AddSeconds(seconds) - player.Now).TotalSeconds);
            Assert.Equal("You have bought this already.", Buy(0).Refusal());
        }
    }

    /// <summary>A star to which the merchant doesn't sail from where they are.</summary>
    private int FarFrom(OvSystemMarker merchant) => player.See(own =>
        own.World.Tables.All<StarSystemDesign>().Select(static star => star.StarSystemId).Except(
            own.Lookups.MarkerWays.From(merchant.OriginStarSystemId)).First(star => star != merchant.OriginStarSystemId));

    /// <summary>
    /// Gives back the reply, so that a test can read the refusal or leave it aside.
    /// </summary>
    private XElement Go(int system) => player.Ask("/GalaxyService/GoTo", ("starSystemId", system));

    private void Pass(int seconds) => player.Clock.Move(TimeSpan.FromSeconds(seconds));

    /// <summary>
    /// Writes the stars down as fully explored without flying there, which opens the way beyond
    /// them.
    /// </summary>
    private void Know(params int[] systems)
    {
        foreach (int id in systems)
            player.Save(new OvUserStarSystem { UserId = player.Id, StarSystemId = id, ExplorationPercentage = 100 });
    }

    /// <summary>
    /// Describes markers by what a player sees, without their ids, and sorts them, so that two
    /// captains can be compared whatever order their records are in. Times are written to the
    /// second.
    /// </summary>
    private static string[] Sky(Player player) => [.. player.All<OvSystemMarker>()
        .Select(marker =>
            $"{marker.MarkerType} {marker.MarkerDesignId} {marker.OriginStarSystemId} {marker.DestinationStarSystemId} {marker.OriginalStarSystemArrivalDate:s}").Order()];
}
