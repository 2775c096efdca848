using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Store.Payments;
using Orvane.Game.Tests.Net.Transport;

namespace Orvane.Game.Tests.Store.Payments;

public sealed class RewardTests
{
    private readonly Bench bench = Benches.Shipped();
    private readonly OvMainShip ship = new() { ShipId = 1, ShipDesignId = 1 };

    public RewardTests()
    {
        ItemDesignContainer designs = new();
        designs.itemDesigns.AddRange(
        [
            new() { ItemDesignId = 2, ItemType = ItemType.Gas },
            new() { ItemDesignId = 57, ItemType = ItemType.Equipment, ItemDesignName = "Crowbar", ItemSpace = 3 },
        ]);
        ItemManager.Instance.OnParsingDesignFromUnionContainer(new() { ItemDesignsContainer = designs });
        ShipDesignContainer hulls = new();
        hulls.shipDesigns.Add(new() { ShipDesignId = 1, GasCapacity = 10000, EquipmentCapacity = 10 });
        ShipManager.Instance.OnParsingDesignFromUnionContainer(new() { ShipDesignContainer = hulls });
        ship.AddItemToShip(new OvMainItem { ItemId = 1, ShipId = 1, ItemDesignId = 2, Quantity = 9500 });
        ShipManager.Instance.ResetPlayerShip(ship);
    }

    [Theory]
    [InlineData(9500, false, "Your Gas storage is almost full. You will lose 500 Gas if you continue. ", 0)]
    [InlineData(9500, true, "", 0)]
    [InlineData(10000, true, "Your Gas storage is full. Please build or upgrade the required storage rooms to collect. ", 1)]
    public void A_full_store_is_told_before_anything_is_lost(int held, bool acceptsLosses, string warning, int full)
    {
        ship.TotalGas = held;
        Assert.Equal((warning, full), Check(acceptsLosses, 1000.ToGasObject(), 50.ToRidudivObject()));
    }

    [Fact]
    public void In_the_league_no_store_is_in_the_way_of_what_goes_home()
    {
        ship.TotalGas = 10000;
        bench.Do(static () => UserManager.leagueLogin = true);
        Assert.Equal(("", 0), Check(acceptsLosses: true, 1000.ToGasObject()));
    }

    [Fact]
    public void Each_thing_that_finds_no_place_is_told_of()
    {
        ship.AddItemToShip(new OvMainItem { ItemId = 2, ShipId = 1, ItemDesignId = 57, Quantity = 4 });
        OvResourceGroup crowbar = new(CurrencyType.Item, 1, 57);
        (string warning, int full) = Check(acceptsLosses: true, crowbar, crowbar);
        const string Told = "Your Items storage is full. Please build or upgrade the required storage rooms to collect. ";
        Assert.Equal(Told + Told, warning);
        Assert.Equal(2, full);
    }

    [Fact]
    public void Large_items_take_more_room_than_one() => Assert.Equal(
        ("Your Crowbar storage is almost full. You will lose 2 Items if you continue. ", 0),
        Check(acceptsLosses: false, new OvResourceGroup(CurrencyType.Item, 5, 57)));

    [Fact]
    public void Gas_comes_as_the_new_total_and_gear_aboard()
    {
        Tell(new() { ItemId = 1, ShipId = 1, ItemDesignId = 2, Quantity = 7000 },
            new() { ItemId = 5, ShipId = 1, ItemDesignId = 57, Quantity = 2 });
        Assert.Equal((7000, 2), (ship.TotalGas, ship.GetItemCountByItemDesignId(57)));
    }

    [Fact]
    public void What_arrives_at_home_while_its_owner_is_in_the_league_stays_there_but_for_gas()
    {
        bench.Do(static () => UserManager.leagueLogin = true);
        Tell(new() { ItemId = 8, ShipId = 7, ItemDesignId = 57, Quantity = 2 },
            new() { ItemId = 9, ShipId = 7, ItemDesignId = 2, Quantity = 7000 });
        Assert.Equal((7000, 1), (ship.TotalGas, ship.Items.Length));
    }

    private void Tell(params OvMainItem[] items) =>
        bench.Do(() => Notice.Tell($"<Changes>{string.Concat(items.Select(static item => item.Serialize()))}</Changes>"));

    private (string, int) Check(bool acceptsLosses, params OvResourceGroup[] reward)
    {
        (string, int) found = default;
        bench.Do(() =>
        {
            RewardHelper.ProcessResourceGroup(reward, acceptsLosses, out string warning, out int full, out _);
            found = (warning, full);
        });
        return found;
    }
}
