/*
 * Drives the ship and room shops through button presses and checks each purchase twice, in the
 * player's server records and in the running game's own state. Both tests build a HomeVisit with
 * chosen minerals, open a shop, press buy, and compare what is left. Press lets game time pass
 * after a click, so the assertions that follow see its result.
 */
using Orvane.Game.Engine.Menus;
using Orvane.Game.Entities.Rooms.Home;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Store.Shop;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Game.Tests.Store.Shop;

public sealed class UpgradeTests
{
    /// <summary>
    /// Item and ship design ids as the server records hold them; Stored finds the mineral item by
    /// the first.
    /// </summary>
    private const int Minerals = 3, Jab = 101, JabMended = 102;

    [Fact]
    public void The_next_hull_is_bought_after_a_question_and_the_server_builds_it_too()
    {
        HomeVisit visit = new(shipLevel: 1, minerals: 3000);
        Open(visit, "shopButton", "shipsMenuButton");
        Assert.Equal("Lv.2 Jab, Mended", visit.Game.TextOf("shipsSubMenuShipNameText"));
        Press(visit, "shipsSubMenuBuyButton");
        // Pressing buy only raises the question, so the ship must still have its old design here.
        Assert.Equal(Jab, visit.Player.Get<OvMainShip>().ShipDesignId);
        Press(visit, "okButton");
        Assert.Equal(JabMended, visit.Player.Get<OvMainShip>().UpgradeShipDesignId);
        // The hull costs 2400: 3000 - 2400 = 600, first in the server's item record, then in the
        // client's total.
        Assert.Equal((600, 600), (Stored(visit), visit.Ask(() => ShipManager.Instance.PlayerShip.TotalMinerals)));
        Assert.Contains("remaining", visit.Home.playerShipEntity!.shipUpgradeTimerText!.Value, StringComparison.Ordinal);
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Theory]
    [InlineData(8000, true)]
    [InlineData(100, false)]
    public void A_room_is_upgraded_for_its_price_and_what_is_missing_is_offered_for_ridudiv(int minerals, bool isEnough)
    {
        HomeVisit visit = new(shipLevel: 3, minerals);
        // First throws if a level 3 ship has no shield room, so the test depends on that starting
        // layout.
        RoomMainEntity shield = visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>().First(room => room.Room!.RoomType == RoomType.Shield);
        visit.Ask(() =>
        {
            MainSceneUIManager.selectedRoom = shield;
            RoomShopMenuPanel shop = MenuPanelController.OpenMenuPanel("ShopRoomsMenuPanel", visit.Home.GetMenuPanel())!.Get<RoomShopMenuPanel>()!;
            shop.UpdateUpgradeList(shield.Room!);
            return true;
        });
        visit.Game.Run(0.6f);
        // Read before buying, because the expected remainder below is worked out from it.
        int price = visit.Ask(() => visit.Game.Stage.Find<RoomShopMenuPanel>()!.currentUpgradeRoomDesign!.MineralCost);
        // A shield restores points, no percentage.
        Assert.Equal("+0.3", visit.Game.Named("roomsSubMenuInfoManCapacity").Get<AttributeMenuItem>()!.upgradeText!.Value);
        Press(visit, "roomsSubMenuBuyButton");
        if (!isEnough)
        {
            // With 100 minerals the first press must leave the room untouched; the second button
            // accepts the offer and the upgrade starts.
            Assert.Equal(RoomStatus.Normal, visit.Player.Get<OvMainRoom>(shield.Id).ServerRoomStatus);
            Press(visit, "okPurchaseButton");
        }
        Assert.Equal(RoomStatus.Upgrading, visit.Player.Get<OvMainRoom>(shield.Id).ServerRoomStatus);
        Assert.Equal(RoomStatus.Upgrading, shield.Room!.RoomStatus);
        // When minerals fell short, the player's own 100 are used up too, so 0 remains; otherwise
        // 8000 less the price.
        Assert.Equal(isEnough ? minerals - price : 0, Stored(visit));
        Assert.Equal(Stored(visit), visit.Ask(() => ShipManager.Instance.PlayerShip.TotalMinerals));
    }

    private static int Stored(HomeVisit visit) => visit.Player.All<OvMainItem>().First(item => item.ItemDesignId == Minerals).Quantity;

    private static void Open(HomeVisit visit, params string[] buttons) => Array.ForEach(buttons, button => Press(visit, button));

    private static void Press(HomeVisit visit, string button)
    {
        visit.Game.Click(button);
        visit.Game.Run(0.6f);
    }
}
