using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Ammo;
using Orvane.Game.Home.Menus.Research;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Home.Menus;

/// <summary>Four ships that have a room of every kind there is.</summary>
public sealed class EveryRoomTests
{
    private static readonly int[] ships = [102, 297, 93, 270];

    public static TheoryData<int> Ships => [.. ships];

    [Theory]
    [MemberData(nameof(Ships))]
    public void Each_kind_of_room_opens_what_it_is_there_for(int ship)
    {
        HomeVisit visit = new(Player.Aboard(ship), prepare: static player =>
        {
            // Full racks make nothing.
            OvMainItem[] ammunition = player.See(static owner => owner.All<OvMainItem>()
                .Where(static item => item.ItemDesign?.ItemType is ItemType.Missile or ItemType.Craft or ItemType.Android).ToArray());
            foreach (OvMainItem item in ammunition)
            {
                item.Quantity = 0;
                player.Save(item);
            }
        });
        IEnumerable<RoomMainEntity> rooms = visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .DistinctBy(static room => room.Room!.RoomType).ToArray();
        foreach (RoomMainEntity room in rooms)
        {
            Open(() => RoomMenuPanel.Open(room));
            Open(() => RoomInfoPopupPanel.Open(room.RoomDesign!));
            if (room.Room!.RoomType == RoomType.Research) Open(() => ResearchMenuPanel.Open(room));
            if (!visit.Ask(() => room.RoomDesign!.IsAmmoRoom)) continue;
            Open(() => AmmoCraftingMenuPanel.Open(room));
            foreach (OvItem item in visit.Ask(() => room.OvMainRoom!.ValidManufactureItems)) Open(() => AmmoInfoPanel.Open(item));
            MakeAndCallOff(visit, room);
        }
        Open(static () => RearmMenuPanel.Open());
        Assert.DoesNotContain(visit.Game.Log, static line => line.Level > LogLevel.Info);

        void Open(Func<MenuPanel?> open)
        {
            Assert.True(visit.Ask(() => open() is { isShown: true }));
            visit.Game.Run(0.3f);
            Close(visit);
        }
    }

    [Fact]
    public void No_kind_is_forgotten()
    {
        HashSet<RoomType> aboard = [.. ships.SelectMany(static ship =>
            Player.Aboard(ship).See(static owner => owner.Ship.Rooms.Select(static room => room.RoomType).ToArray()))];
        Assert.Empty(Player.Aboard(ships[0])
            .See(owner => owner.World.Tables.All<RoomDesign>().Select(static design => design.RoomType).Except(aboard).ToArray()));
    }

    /// <summary>Both sides take the price, and give back the same.</summary>
    private static void MakeAndCallOff(HomeVisit visit, RoomMainEntity room)
    {
        visit.Do(() => AmmoCraftingMenuPanel.Open(room));
        visit.Game.Run(0.3f);
        (int, int) before = Stock(visit);
        visit.Game.Click("ammoBuildButton");
        visit.Game.Run(0.3f);
        Assert.NotEqual(before, Stock(visit));
        visit.Game.Click("AmmoCraftingQueue0");
        visit.Game.Run(1);
        Assert.Equal(before, Stock(visit));
        Close(visit);
    }

    private static (int Minerals, int Gas) Stock(HomeVisit visit)
    {
        List<OvMainItem> stored = visit.Player.All<OvMainItem>();
        (int, int) stock = (stored.Find(static item => item.ItemDesignId == 3)!.Quantity,
            stored.Find(static item => item.ItemDesignId == 2)!.Quantity);
        Assert.Equal(stock,
            visit.Ask(static () => (My.Ship.TotalMinerals, My.Ship.TotalGas)));
        return stock;
    }

    private static void Close(HomeVisit visit)
    {
        visit.Do(static () => MenuPanelController.CloseAllMenuPanels(MenuPanel.AnimationMode.Instant));
        visit.Game.Run(0.15f);
        Assert.False(visit.Ask(static () => AlertController.IsAnyAlertOpen || MenuPanelController.IsMenuPanelOpen));
    }
}
