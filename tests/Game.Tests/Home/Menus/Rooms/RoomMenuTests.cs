using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Menus.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules.Ships;

namespace Orvane.Game.Tests.Home.Menus.Rooms;

public sealed class RoomMenuTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private HomeVisit? visit;

    private HomeVisit Visit => visit ??= new(shipLevel: 3, prepare: static player => player.HasOwnTables = true);
    private Bench Game => Visit.Game;

    [Fact]
    public void The_menu_measures_a_room_by_the_best_of_its_line_and_leads_to_its_next_level_and_back()
    {
        RoomMainEntity laser = Room(RoomType.Laser);
        // Nothing to wait for is as fast as it gets, and a weapon that does no damage says so as long as a later one does.
        laser.RoomDesign!.ReloadTime = 0;
        laser.RoomDesign.MissileDesign!.SystemDamage = 0;
        Visit.Do(() => laser.RoomDesign.UpgradedRoomDesigns[0].MinShipLevel = 1);
        Open(laser);
        Assert.Equal(("0s", 1), Stat("Reload Time"));
        Game.Click("ammoStatsHeaderTab");
        Game.Run(0.1f);
        Assert.Equal(("0", 0), Stat("System Dmg"));

        Game.Click("roomMenuUpgradeRoomButton");
        Game.Run(0.6f);
        Assert.True(Game.IsShown("roomsSubMenuRoomList"));
        Assert.False(UpgradeButton.Interactable);
        Game.Click("backButton");
        Game.Run(0.6f);
        Assert.True(UpgradeButton.Interactable);
    }

    [Fact]
    public void The_way_up_is_open_when_one_of_the_next_rooms_suits_the_ship()
    {
        RoomMainEntity laser = Room(RoomType.Laser);
        List<RoomDesign> designs = Visit.Ask(static () => RoomManager.Instance.roomDesignList);
        RoomDesign[] others = [.. designs.Where(other =>
            other.RootRoomDesignId != laser.RoomDesign!.RootRoomDesignId && other.RequirementString == "").Take(2)];
        (int[] ShipLevels, string Words, bool IsOpen)[] cases =
        [
            ([], "MAX LEVEL", false), ([3], "UPGRADE", true), ([9], "UPGRADE SHIP (LV.9)", false), ([9, 3], "UPGRADE", true),
        ];
        Assert.All(cases, known =>
        {
            Visit.Do(() =>
            {
                MenuPanelController.CloseAllMenuPanels();
                foreach (RoomDesign next in designs.FindAll(next => next.UpgradeFromRoomDesignId == laser.RoomDesign!.RoomDesignId))
                    next.UpgradeFromRoomDesignId = 0;
                foreach ((RoomDesign next, int level) in others.Zip(known.ShipLevels))
                    (next.UpgradeFromRoomDesignId, next.MinShipLevel) = (laser.RoomDesign!.RoomDesignId, level);
            });
            Game.Run(1);
            Open(laser);
            Assert.Equal((known.Words, known.IsOpen), (Game.TextOf("roomMenuUpgradeRoomText"), UpgradeButton.Interactable));
        });
    }

    [Fact]
    public void A_room_that_is_worked_on_shows_what_it_can_become_and_sells_nothing()
    {
        RoomMainEntity laser = Room(RoomType.Laser);
        RoomDesign next = laser.RoomDesign!.UpgradedRoomDesigns[0];
        Visit.Do(() =>
        {
            next.MinShipLevel = 1;
            RoomWorks.Begin(laser.Room!, next, My.Now);
        });
        int minerals = Visit.Ask(static () => My.Ship.TotalMinerals);
        Open(laser);
        Assert.Equal(("UPGRADE", true), (Game.TextOf("roomMenuUpgradeRoomText"), UpgradeButton.Interactable));
        Game.Click("roomMenuUpgradeRoomButton");
        Game.Run(0.6f);
        Game.Click("roomsSubMenuBuyButton");
        Game.Run(0.6f);
        Assert.StartsWith("This room is being worked on.", Game.TextOf("message"), StringComparison.Ordinal);
        Assert.Equal(minerals, Visit.Ask(static () => My.Ship.TotalMinerals));
    }

    [Theory]
    [InlineData(RoomType.Medical, "roomUpgradeButton", "roomMenuUpgradeRoomButton")]
    [InlineData(RoomType.Research, "roomResearchButton", "researchMenuBuyButton")]
    [InlineData(RoomType.Command, "crewOrdersButton", "newCommandButton")]
    [InlineData(RoomType.Command, "roomOrdersButton", "newCommandButton")]
    public void A_tap_on_a_room_offers_what_it_is_there_for(RoomType type, string option, string sign)
    {
        visit = shared.ComeHome();
        Game.ClickThrough(Room(type).Object!.Name);
        Game.ClickThrough(option);
        Assert.True(Game.IsShown(sign));
        Game.Press(Key.Escape);
        Game.Run(0.6f);
        Assert.False(Visit.Ask(() => MenuPanelController.IsMenuPanelOpen));
    }

    [Theory]
    [InlineData(RoomType.Laser, ItemType.Mineral)]
    [InlineData(RoomType.Supply, ItemType.None)]
    [InlineData(RoomType.Printer, ItemType.Ridudiv)]
    public void The_menu_counts_on_what_can_be_collected_with_a_boost_too(RoomType type, ItemType made)
    {
        RoomMainEntity laser = Room(RoomType.Laser);
        (laser.RoomDesign!.RoomType, laser.RoomDesign.ManufactureType) = (type, made);
        Visit.Do(() =>
        {
            My.User.BoostEndDate = My.Now.AddHours(1);
            laser.Room!.ManufactureStartDate = My.Now.AddMinutes(-1);
        });
        Open(laser);
        foreach (int minutes in new[] { 0, 1 })
        {
            Game.Skip(TimeSpan.FromMinutes(minutes));
            Game.Run(0.6f);
            int waiting = Visit.Ask(() => Production.Waiting(laser.Room!, My.Now));
            Assert.True(waiting > 0);
            Assert.StartsWith($"{waiting}/", Game.TextOf("roomMenuChargesText"), StringComparison.Ordinal);
        }
    }

    [Fact]
    public void A_card_tells_of_a_room_that_nobody_has_and_turns_to_its_weapon()
    {
        visit = shared.ComeHome();
        RoomDesign rockets = visit.Ask(() =>
            RoomManager.Instance.roomDesignList.Find(design => design is { RoomType: RoomType.Missile, Level: 1 })!);
        Visit.Do(() => RoomInfoPopupPanel.Open(rockets));
        Game.Run(0.6f);
        Assert.Equal(rockets.RoomName, Game.TextOf("roomNameText"));
        Assert.DoesNotContain("System Dmg", Titles());
        // Its name says that already.
        Assert.DoesNotContain("Type", Titles());
        Game.Click("roomWeaponInfoButton");
        Game.Run(0.1f);
        Assert.Contains("Target", Titles());
        Assert.DoesNotContain("HP", Titles());

        IEnumerable<string> Titles() =>
            Visit.Ask(() => Game.Stage.FindAll<AttributeMenuItem>().Select(static line => line.titleText.Value).ToArray());
    }

    [Fact]
    public void A_set_of_skins_is_unlocked_first_and_then_worn()
    {
        RoomMainEntity reactor = Room(RoomType.Reactor);
        Open(reactor);
        Game.ClickThrough("skinsButton");
        Game.Named("skinSelectionsPanel").GetAllBelow<RoomSkinSelection>().Last().Object.Name = "knitted";
        Game.ClickThrough("knitted");
        // A double click unlocks it, too, and no more.
        Game.Click("confirmSkinButton");
        Game.ClickThrough("confirmSkinButton");
        Assert.Equal("ACTIVATE SKIN", Game.TextOf("confirmSkinButtonText"));
        Assert.NotEqual(0, Visit.Player.All<UserSkin>().Single().SkinSetId);
        Game.ClickThrough("confirmSkinButton");
        Assert.False(Visit.Ask(() => MenuPanelController.IsMenuPanelOpen));
        OvMainRoom stored = Visit.Player.Get<OvMainRoom>(reactor.Id);
        Assert.Equal((RoomStatus.Upgrading, reactor.Room!.CurrentSkinId), (stored.ServerRoomStatus, stored.CurrentSkinId));
        Assert.NotEqual(0, stored.CurrentSkinId);

        // Whoever takes the room's own look back goes on choosing.
        Game.Skip(TimeSpan.FromHours(1));
        Game.Run(1);
        Open(Room(RoomType.Reactor));
        Game.ClickThrough("skinsButton");
        Game.Named("skinSelectionsPanel").GetAllBelow<RoomSkinSelection>().First().Object.Name = "plain";
        Game.ClickThrough("plain", "confirmSkinButton");
        Assert.True(Visit.Ask(() => MenuPanelController.IsMenuPanelOpen));
        Assert.False(Game.IsShown("confirmSkinButton"));
        Assert.Equal(0, Visit.Player.Get<OvMainRoom>(reactor.Id).CurrentSkinId);
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void What_is_missing_for_a_set_of_skins_can_be_bought_on_the_way()
    {
        Open(Room(RoomType.Laser));
        Game.ClickThrough("skinsButton");
        Game.Named("skinSelectionsPanel").GetAllBelow<RoomSkinSelection>().Last().Object.Name = "burners";
        Game.ClickThrough("burners", "purchaseSkinButton", "okButton", "okPurchaseButton");
        Assert.Equal("ACTIVATE SKIN", Game.TextOf("confirmSkinButtonText"));
        Assert.Contains("Unlocked", Game.TextOf("skinSetInfoPanel"), StringComparison.Ordinal);
        Assert.Single(Visit.Player.All<UserSkin>());
        Assert.Equal((Visit.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == 3)!.Quantity,
            Visit.Player.Get<OvUser>().Credits),
            Visit.Ask(static () => (My.Ship.TotalMinerals, My.Purse.Ridudiv)));
    }

    [Theory]
    [InlineData("okButton", 301)]
    [InlineData("noButton", 0)]
    public void A_set_for_a_rack_and_its_rockets_asks_about_the_rockets(string answer, int skin)
    {
        const int Nutcracker = 2011;
        AskAboutRockets();
        Game.ClickThrough(answer);
        Assert.False(Visit.Ask(() => MenuPanelController.IsMenuPanelOpen));
        Assert.Equal(skin, Visit.Player.All<OvMainItem>().Find(static item => item.ItemDesignId == Nutcracker)!.SkinId);
        Assert.Equal(skin, Visit.Ask(static () => My.Ship.GetItemByItemDesignId(Nutcracker)!.SkinId));
        Assert.DoesNotContain(Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_menu_that_was_opened_before_the_rockets_have_their_look_stays_open()
    {
        AskAboutRockets();
        Game.WaitsForAnswers = false;
        using (Visit.Player.HoldAnswers())
        {
            Game.Click("okButton");
            Game.Run(0.5f);
            Game.Do(MenuPanelController.CloseAllMenuPanels);
            Game.Run(1);
            Game.ShowPanel("RearmMenuPanel");
        }
        Game.WaitsForAnswers = true;
        Game.Settle(1);
        Assert.True(Game.IsShown("RearmMenuPanel(Clone)"));
    }

    [Fact]
    public void A_lift_changes_its_looks_alone()
    {
        RoomMainEntity lift = Room(RoomType.Lift);
        Open(lift);
        Game.ClickThrough("skinsButton");
        Game.Named("skinSelectionsPanel").GetAllBelow<RoomSkinSelection>().Last().Object.Name = "tickets";
        Game.ClickThrough("tickets", "purchaseSkinButton", "okButton");
        Game.ClickThrough("confirmSkinButton");
        Game.Settle(1);
        OvMainRoom worn = Assert.Single(Visit.Player.All<OvMainRoom>(), static room => room.CurrentSkinId == 1602);
        Assert.Equal((lift.Id, 1602), (worn.RoomId, lift.Room!.CurrentSkinId));
    }

    private void AskAboutRockets()
    {
        visit = new(shipLevel: 5);
        Open(Room(RoomType.Missile));
        Game.ClickThrough("skinsButton");
        Game.Named("skinSelectionsPanel").GetAllBelow<RoomSkinSelection>().Last().Object.Name = "permit";
        Game.ClickThrough("permit", "purchaseSkinButton", "okButton", "confirmSkinButton");
        Assert.Equal("Ammo Skins Detected", Game.TextOf("OptionPanel(Clone)"));
    }

    private Button UpgradeButton => Game.Named("roomMenuUpgradeRoomButton").Get<Button>()!;

    private RoomMainEntity Room(RoomType type) =>
        Visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>().First(room => room.Room!.RoomType == type);

    private (string, float) Stat(string title) => Game.Named("statsContentList").GetAllBelow<AttributeMenuItem>()
        .Where(stat => stat.titleText.Value == title).Select(stat => (stat.barText.Value, stat.currentBar.FillAmount)).Single();

    private void Open(RoomMainEntity room)
    {
        Visit.Do(() => RoomMenuPanel.Open(room));
        Game.Run(0.6f);
    }
}
