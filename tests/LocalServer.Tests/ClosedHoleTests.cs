/*
 * Sends the server requests that an honest game wouldn't send and checks that they are refused or
 * bring no gain. Attempts with one expected answer stand in a table, and a single theory runs them
 * by name and compares minerals and gas before and after. The other tests need time, research, the
 * market or a second player, so they play their story out and compare totals. Helpers at the end
 * wrap the requests; Order looks up the player's rack, so AddRack has to come first. Each test
 * case gets its own player.
 */
using System.Net;
using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Designs.Research;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Ship;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;
using Player = Orvane.Headless.Player;

namespace Orvane.ServerTests;

/// <summary>What changed games have got away with: each attempt is made once more, and may bring no more than honest players get.</summary>
public sealed class ClosedHoleTests
{
    /// <summary>
    /// Rockets, gas, minerals and ore are item designs, Rack and Shield are room designs, and the
    /// fleets are alliance ids. BetterRocketResearch and TradePermit are research designs; the
    /// first turns Rocket into BetterRocket, also in orders already placed.
    /// </summary>
    private const int Gas = 2, Minerals = 3, Rocket = 2011, OtherRocket = 2021, BetterRocket = 2012,
        BetterRocketResearch = 20, Rack = 7, Shield = 5, OwnFleet = 1, OtherFleet = 2, IronOre = 5, TradePermit = 80;

    /// <summary>
    /// The key is both the name shown for the test case and the way back to the attempt. An attempt
    /// may take several steps, but only its last reply is compared with the refusal.
    /// </summary>
    private static readonly Dictionary<string, Attempt> attempts = new()
    {
        ["A look that the room has already is called off for half of the room's price"] = new(player =>
        {
            Ask(player, "/RoomService/SetRoomSkin", ("roomId", RoomOf(player, Shield)), ("skinKey", 0));
            return Ask(player, "/RoomService/CancelRoomUpgrade", ("roomId", RoomOf(player, Shield)));
        }, "This room is finished already."),
        ["Fewer than no rockets pay for the others"] = new(player => Order(player, $"{Rocket}x4|{OtherRocket}x-4"),
            "'itemDesignString' is no Goods."),
        ["A list of orders never ends"] = new(player => Order(player, string.Join('|', Enumerable.Repeat($"{Rocket}x1", 2000))),
            "'itemDesignString' is too long."),
        ["A boost comes without the number that vouches for it"] = new(
            player => Ask(player, "/UserService/VIPBoost", ("clientDateTime", $"{player.Now:s}"), ("checksum", 1)),
            "The request was damaged on its way. Please try again."),
        ["More is bought than can be counted"] = new(player =>
        {
            // With a full purse the request can't be refused merely for want of credits.
            player.Save(Having(player.Get<OvUser>(), user => user.Credits = int.MaxValue));
            return Ask(player, "/UserService/ConvertRidudivToItem", ("itemDesignId", Minerals), ("itemQuantity", int.MaxValue));
        }, "Nobody can count that far."),
        ["The league's ship pays, and nobody plays in the league here"] = new(
            player => Ask(player, "/WebApi/ShipService/GetShipByUserId", ("gameTypeInt", 1), ("userId", player.Id)),
            "There is no such game."),
        ["Somebody's ids are no numbers"] = new(player => Ask(player, "/CharacterService/FixInvalidEquipment", ("characterIds", "1,all")),
            "'characterIds' is no Int32[]."),
        ["Paint is brighter than anything"] = new(player =>
            Ask(player, "/ShipService/CustomiseShip3", ("shipId", player.Get<OvShip>().ShipId), ("brightnessValue", "1e99"),
                ("saturationValue", 0), ("hueValue", 0), ("skinOpacityValue", 0)), "'brightnessValue' is no Single."),
        ["The ship at home gets a twin, with a second set of all goods"] = new(
            player => Ask(player, "/ShipService/UseSaveIndex", ("saveIndex", 101)), "This can't be done here."),
        ["Every membership brings reward points, and a player joins again and again"] = new(player =>
        {
            // Buy sends a new transaction key each time, so the second purchase can't be taken for
            // a repeat of the first.
            Buy(player, "monthlymembership");
            return Buy(player, "monthlymembership");
        }, "You are a member already."),
        ["A card of the region's activities is bought elsewhere"] = new(player => Buy(player, "sale3", promotion: 63), "This offer is over."),
        ["A raid begins behind the back of whoever counts them"] = new(player =>
        {
            // The rank matters: an Ensign may raid, so that the second raid is refused for the
            // day's count and not for the rank.
            Join(player, AllianceMembership.Ensign);
            int raid = (int)Raid(player).Element("Battle")!.Attribute("BattleId")!;
            // Reports the raid as loaded through the challenge service, a way round the raid's own
            // requests. The raid must be counted all the same.
            Ask(player, "/ChallengeService/UpdateLoadingPercentage", ("battleId", raid), ("loadingPercentage", 100));
            return Raid(player);
        }, "You have raided a starbase today."),
        ["Somebody lends crew to a fleet that hasn't let them in"] = new(player =>
        {
            // A Candidate has the fleet's id on the record but isn't a member yet.
            Join(player, AllianceMembership.Candidate);
            return Ask(player, "/AllianceService/GiveCharacter", ("characterId", player.All<OvMainCharacter>()[^1].CharacterId));
        }, "Only members can give something."),
    };

    private readonly Player player = Player.AtHome();

    /// <summary>
    /// Hands out names only, since the delegates stay in the table. A new entry there becomes a
    /// test case by itself.
    /// </summary>
    public static TheoryData<string> Names => [.. attempts.Keys];

    [Theory]
    [MemberData(nameof(Names))]
    public void Nothing_is_got_and_the_player_reads_why(string name)
    {
        // The orders among the attempts need a rack. It is added before the stocks are read, so
        // that whatever it brings along doesn't count as gain.
        AddRack(player);
        int minerals = StackOf(Minerals);
        int gas = StackOf(Gas);
        Assert.Equal(attempts[name].Refusal, attempts[name].Make(player).Refusal());
        // Checked as well as the text, because a request could be refused and still have changed
        // the stocks.
        Assert.Equal((minerals, gas), (StackOf(Minerals), StackOf(Gas)));
    }

    [Fact]
    public void A_room_that_is_emptied_in_the_past_again_and_again_gives_what_it_holds_once()
    {
        (int room, int capacity) = player.See(owner =>
            owner.All<OvMainRoom>().Where(room => room.RoomDesign is { ManufactureType: ItemType.Gas, ManufactureRate: > 0 })
            .Select(room => (room.RoomId, room.RoomDesign!.ManufactureCapacity)).First());
        // Read before the clock moves, so that the whole gain of the ten days is measured.
        int gas = StackOf(Gas);
        player.Clock.Move(TimeSpan.FromDays(10));
        // Ten days are 240 hours, and the claimed times run from 239 hours ago to 23 hours ago in
        // steps of 24. That makes ten requests, each for a full room.
        for (int hours = 239; hours > 0; hours -= 24)
            Ask(player, "/RoomService/CollectResources3", ("roomId", room), ("amount", capacity),
                ("collectDate", $"{player.Now.AddHours(-hours):s}"));
        // One full room is the most that may come out, not ten.
        Assert.InRange(StackOf(Gas) - gas, 0, capacity);
    }

    [Fact]
    public void A_new_captains_rack_makes_rockets_and_each_takes_its_time()
    {
        int rack = AddRack(player);
        int rockets = StackOf(Rocket);
        // Remembered so that later orders can claim to have begun ten hours before they were sent.
        string first = $"{player.Now:s}";
        Assert.Null(Order(player, $"{Rocket}x1").Refusal());
        player.Clock.Move(TimeSpan.FromHours(10));
        // Sent twice, so that a second claim to the same past would show as more rockets.
        Order(player, $"{Rocket}x4", first);
        Order(player, $"{Rocket}x4", first);
        // The game may have begun up to a minute before the server heard of it, but no sooner.
        Assert.Equal((3, $"{Rocket}x2"), (StackOf(Rocket) - rockets, player.Get<OvMainRoom>(rack).ManufactureString));
        // The last two rockets take no longer than the minute that made two before; the extra
        // second puts the clock safely past the end. In all there are 1 + 4 = 5, so the repeated
        // order has added none.
        player.Clock.Move(TimeSpan.FromSeconds(61));
        Assert.Equal(5, StackOf(Rocket) - rockets);
    }

    [Fact]
    public void What_was_paid_for_an_order_comes_back_also_when_research_has_improved_it()
    {
        int rack = AddRack(player);
        int gas = StackOf(Gas);
        Order(player, $"{Rocket}x3");
        // Three rockets cost 45 gas, which is 15 each.
        Assert.Equal(gas - 45, StackOf(Gas));
        int time = player.See(owner => owner.World.Get<ResearchDesign>(BetterRocketResearch).ResearchTime);
        // The start lies exactly one research time back, so the research is due now and the next
        // look at the player can complete it.
        player.Save(new OvResearch
        {
            ResearchDesignId = BetterRocketResearch,
            ResearchState = ResearchState.Researching,
            ResearchStartDate = player.Now.AddSeconds(-time),
        });
        // The order keeps its count but now names the better rocket, whose price must not be used
        // for the refund.
        Assert.Equal($"{BetterRocket}x3", player.Get<OvMainRoom>(rack).ManufactureString);
        // An empty queue calls the whole order off.
        Order(player, "");
        Assert.Equal(gas, StackOf(Gas));
    }

    [Fact]
    public void What_the_bank_sells_brings_no_gain_on_the_market()
    {
        // Saved as completed so that the player may sell on the market without waiting for
        // research.
        player.Save(new OvResearch { ResearchDesignId = TradePermit, ResearchState = ResearchState.Completed });
        player.Change<OvUser>(static user => user.Credits = 100_000);
        for (int day = 0; day < 60; day++)
        {
            int money = player.Get<OvUser>().Credits;
            Ask(player, "/UserService/ConvertRidudivToItem", ("itemDesignId", IronOre), ("itemQuantity", 100));
            // The price is taken from the balance, so the test holds for whatever the bank charges
            // that day.
            int paid = money - player.Get<OvUser>().Credits;
            // Asks for just enough to make a gain: if 100 was paid, the price is 125 + 2 = 127,
            // and four fifths of that is 101.6. A buyer at this price would let the player earn by
            // trading alone.
            Assert.Null(Ask(player, "/MarketService/SellItem3", ("itemId", player.All<OvMainItem>().Find(static item =>
                item.ItemDesignId == IronOre)!.ItemId), ("quantity", 100), ("currencyType", CurrencyType.Ridudiv),
                ("currencyValue", paid * 100 / 80 + 2)).Refusal());
            player.Clock.Move(TimeSpan.FromDays(1));
            Ask(player, "/MessageService/ListActiveMarketplaceMessages6");
        }
        // Sixty days give sixty offers, and not one may have found a buyer.
        Assert.DoesNotContain(player.All<OvSale>(), static sale => sale.SaleStatus == SaleStatus.Sold);
    }

    [Fact]
    public void Nobody_lives_on_paying_the_neighbors_with_gas_that_was_cheap_by_the_tankful()
    {
        const int Tankful = 1_000_000, Trifle = 10;
        // How much gas one Ridudiv buys when a million is bought at once. The cast keeps the
        // fraction, which a division of whole numbers would drop.
        double rate = (double)Tankful / RidudivPrices.OfResources(Tankful, isAtStarbase: false, 0);
        OvSale[] offers = player.See(static own => new Market(own.World).All(60)
            .Where(static sale => Traders.IsTraders(sale.SaleId) && sale.CurrencyType == CurrencyType.Gas).ToArray());
        // Assert.All passes on an empty list, so without this line a market with no gas offers
        // would prove nothing.
        Assert.NotEmpty(offers);
        // Turns the gas price into Ridudiv and compares it with what the goods bring after the
        // lowest tax. If one Ridudiv bought 1000 gas, goods for 50,000 gas would cost 50 and might
        // bring 60 at most.
        Assert.All(offers, offer => Assert.True(
            MarketRules.AfterTax(offer.RidudivValue, MarketRules.LeastTax) - offer.CurrencyValue / rate <= Trifle, $"{offer.SaleId}"));
    }

    [Fact]
    public void Strangers_requests_leave_room_for_friends()
    {
        int[] strangers = [.. Enumerable.Range(0, 52)
            .Select(_ => player.See(owner => owner.World.Welcome(new OvUser { Name = "Nobody" }).Id))];
        // A request is kept twice: as Invited with the one who asks and, in the next loop, as
        // Approval with the one who is asked.
        foreach (int stranger in strangers)
            player.See(owner =>
                owner.World.Player(stranger).Save(new OvFriend { FriendUserId = player.Id, FriendType = FriendType.Invited }));
        foreach (int stranger in strangers) player.Save(new OvFriend { FriendUserId = stranger, FriendType = FriendType.Approval });
        // The oldest stranger no longer exists, so making room must also work when the other side
        // of the request is gone.
        player.Do(owner => owner.World.Forget(owner.World.Player(strangers[0])));
        // Each new friend pushes out one request, the oldest first: the deleted stranger's, then
        // that of one who still exists.
        foreach (int oldest in strangers[..2])
        {
            Player friend = Player.AtHome();
            Assert.Null(friend.Ask("/UserService/AddFriend2", ("friendUserId", player.Id)).Refusal());
            Assert.DoesNotContain(player.All<OvFriend>(), entry => entry.FriendUserId == oldest);
            // The stranger's own half must go too, or they would wait for an answer to a request
            // that nobody has any more.
            Assert.Empty(player.See(owner => owner.World.Player(oldest).All<OvFriend>()));
            Assert.Null(player.Ask("/UserService/AcceptFriendRequest", ("friendUserId", friend.Id)).Refusal());
        }
    }

    [Fact]
    public void Nothing_is_left_of_a_deleted_player_in_the_league_either()
    {
        using RestartingServer regional = new(isRegional: true);
        Player leaver = Player.AtHome(server: regional);
        leaver.Ask("/WebApi/ShipService/UseSaveIndex", ("gameTypeInt", 1), ("saveIndex", 2));
        // Makes sure that there are several ships to delete, or the zero below would prove little.
        Assert.Equal(3, leaver.See(owner => owner.World.All<OvShip>().Count));
        // Counts over the whole world and not through the player, who is gone by then. This server
        // is the test's own, so nobody else's ships or crew are in the sum.
        Assert.Equal(0, leaver.See(owner =>
        {
            owner.World.Forget(owner);
            return owner.World.All<OvShip>().Count + owner.World.All<OvMainCharacter>().Count;
        }));
    }

    /// <summary>
    /// Each header has to be enough by itself, as only one is set per case.
    /// </summary>
    [Theory]
    [InlineData("Origin", "https://orvane.example")]
    [InlineData("Sec-Fetch-Site", "cross-site")]
    [InlineData("Host", "orvane.example")]
    public async Task A_web_page_that_the_player_looks_at_can_not_talk_to_the_server(string header, string value)
    {
        using HttpClient web = new();
        using HttpRequestMessage request = new(HttpMethod.Get, TestServer.Instance.Address + "/SettingService/GetLatestVersion4");
        // Setting Host changes only what the request claims; it still goes to the test server's
        // address.
        request.Headers.Add(header, value);
        using HttpResponseMessage reply = await web.SendAsync(request);
        Assert.Equal(HttpStatusCode.Forbidden, reply.StatusCode);
    }

    private static XElement Ask(Player player, string path, params (string, object)[] values) => player.Ask(path, values);

    /// <summary>
    /// Every call gets a new key, so two purchases of the same product are two separate ones.
    /// </summary>
    private static XElement Buy(Player player, string product, int promotion = 0) => Ask(player, "/UserService/PurchaseRidudiv4",
        ("productId", product), ("transactionKey", Guid.NewGuid()), ("promotionDesignId", promotion));

    /// <summary>
    /// Writes fleet and rank straight into the record, without any application or approval.
    /// </summary>
    private static void Join(Player player, AllianceMembership rank) => player.Change<OvUser>(user =>
    {
        user.AllianceId = OwnFleet;
        user.AllianceMembership = rank;
    });

    private static XElement Raid(Player player) => Ask(player, "/BattleService/CreateRaidBattle4", ("allianceId", OtherFleet));

    /// <summary>
    /// The queue is a list of design and count, such as "2011x4|2021x1", and an empty one cancels.
    /// The start is the time at which the game claims to have begun; most callers leave it empty.
    /// </summary>
    private static XElement Order(Player player, string queue, string start = "") => player.Ask("/RoomService/BuyMissile4",
        ("roomId", RoomOf(player, Rack)), ("itemDesignString", queue), ("targetItemDesignString", ""), ("manufactureStartDate", start));

    /// <summary>
    /// Throws if the player has no room of this design, so a rack has to be added before it is
    /// looked up.
    /// </summary>
    private static int RoomOf(Player player, int design) => player.All<OvMainRoom>().Find(room => room.RoomDesignId == design)!.RoomId;

    /// <summary>
    /// Changes the record and returns it, so that it can be altered and saved in one expression.
    /// </summary>
    private static T Having<T>(T record, Action<T> change)
    {
        change(record);
        return record;
    }

    /// <summary>
    /// Puts the rack straight into the ship, finished and without building time, and stocks the
    /// ammunition that its orders are about.
    /// </summary>
    private static int AddRack(Player player)
    {
        player.See(owner =>
        {
            Shipyard.StockAmmunition(owner);
            return owner.Save(new OvMainRoom
            {
                RoomDesignId = Rack,
                ShipId = owner.Get<OvShip>().ShipId,
                ServerRoomStatus = RoomStatus.Normal,
            });
        });
        return RoomOf(player, Rack);
    }

    /// <summary>
    /// Adds up all stacks of the design, and gives 0 if there are none.
    /// </summary>
    private int StackOf(int design) => player.All<OvMainItem>().Where(item => item.ItemDesignId == design).Sum(item => item.Quantity);

    private sealed record Attempt(Func<Player, XElement> Make, string Refusal);
}
