using System.Globalization;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Store.Shop;

/// <summary>What every new player does first.</summary>
public sealed class FirstPurchaseTests
{
    private const int MiningLaser = 6, Minerals = 3;

    private readonly HomeVisit visit = new(shipLevel: 1);

    private Bench Game => visit.Game;

    [Fact]
    public void A_new_player_buys_a_mining_laser_places_it_sees_it_built_and_collects_its_ore()
    {
        int minerals = Stored, offers = Offers;
        RoomDesign laser = visit.Ask(() => RoomManager.Instance.GetRoomDesignById(MiningLaser)!);
        Buy("weaponsMenuButton", laser.RoomName);
        Assert.Equal(minerals, Stored);

        // The first click brings it there, the second one builds it.
        Vector2 place = Where(laser, isFree: true);
        PutDown(place);
        Assert.Equal(minerals, Stored);
        PutDown(place);
        Assert.Equal((minerals - laser.MineralCost, offers - 1), (Stored, Offers));
        OvMainRoom bought = visit.Player.All<OvMainRoom>().Single(room => room.RoomDesignId == MiningLaser);
        RoomMainEntity room = visit.Home.playerShipEntity!.GetRoomEntityOnShipByID(bought.RoomId)!;
        Assert.Equal(RoomStatus.Building, room.Room!.RoomStatus);
        Assert.EndsWith("s", room.Figure!.timerText!.Get<Text>()!.Value, StringComparison.Ordinal);

        Game.Skip(TimeSpan.FromSeconds(laser.ConstructionTime));
        Game.Run(1);
        Assert.Equal(RoomStatus.Normal, room.Room.RoomStatus);
        Game.Skip(TimeSpan.FromMinutes(2));
        Game.Run(1);
        Game.Click(room.resourceObject!.Name);
        Game.Run(3);
        Assert.InRange(Stored - minerals + laser.MineralCost, 20, 40);
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_room_that_is_dropped_where_it_does_not_fit_costs_nothing()
    {
        int minerals = Stored;
        int rooms = visit.Player.All<OvMainRoom>().Count;
        RoomDesign laser = visit.Ask(() => RoomManager.Instance.GetRoomDesignById(MiningLaser)!);
        Buy("weaponsMenuButton", laser.RoomName);
        PutDown(Where(laser, isFree: false));
        Assert.Equal((minerals, rooms), (Stored, visit.Player.All<OvMainRoom>().Count));
        Assert.True(visit.Ask(() => MainSceneUIManager.Instance!.mouseAttached));
    }

    private int Stored => visit.Player.All<OvMainItem>().First(item => item.ItemDesignId == Minerals).Quantity;

    private int Offers => int.Parse(Game.TextOf("shopAvailablePurchasesText"), CultureInfo.InvariantCulture);

    private void Buy(string counter, string room)
    {
        Game.Click("shopButton");
        Game.Run(0.6f);
        Game.Click(counter);
        Game.Run(0.6f);
        Game.Click($"Shop {room}");
        Assert.Equal(room, Game.TextOf("roomsSubMenuSelectedRoomNameText"));
        Game.Click("roomsSubMenuBuyButton");
        Game.Run(1);
    }

    /// <summary>The middle of the place on the screen. The first ones lie under the note beside the suggested one.</summary>
    private Vector2 Where(RoomDesign design, bool isFree)
    {
        Grid cell = visit.Home.playerShipEntity!.gridMap!.grid.Cast<Grid>()
            .Last(cell =>
                cell.IsActive && visit.Ask(() => cell.IsAreaInvalid(null, design, visit.Home.playerShipEntity, out _, out _)) != isFree);
        Vector2 middle = cell.LocalPosition.ConvertToVector2()
            + new Vector2(design.Columns - 1, 1 - design.Rows) * (float)Grid.GRID_WIDTH / 2;
        return visit.Home.focusCamera.ToScreen(Vector2.Transform(middle, visit.Home.playerShipEntity.Object!.Box.ToRoot));
    }

    private void PutDown(Vector2 pixel)
    {
        foreach (bool isDown in new[] { false, true, false })
        {
            Game.Stage.Pointer.Set(pixel, isDown);
            Game.Run(0.1f);
        }
        Game.Run(0.5f);
    }
}
