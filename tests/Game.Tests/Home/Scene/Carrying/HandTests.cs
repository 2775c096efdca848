using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Ship;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Scene;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Home.Scene.Inventory;
using Orvane.Game.Visuals.Ship;
using Orvane.Game.Tests.Home.Rooms;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Crew;

namespace Orvane.Game.Tests.Home.Scene.Carrying;

/// <summary>The player's hands on the ship.</summary>
public sealed class HandTests
{
    private const int MiningLaser = 6, MineralHold = 10, GasTank = 11, BunkRoom = 13, Boots = 1301, Stapler = 1401,
        Trampoline = 2381, CleanSlate = 3791, PicnicCloth = 3751, ModuleResearch = 97;

    /// <summary>With a module that they know how to build in.</summary>
    private static void Equip(Player player)
    {
        foreach (int design in new[] { Boots, Stapler, Trampoline, CleanSlate })
            player.Save(new OvMainItem { ItemDesignId = design, Quantity = 1, ShipId = player.Get<OvShip>().ShipId });
        player.Save(new OvResearch { ResearchDesignId = ModuleResearch, ResearchState = ResearchState.Completed });
    }

    [Fact]
    public void An_hour_of_building_by_clicks_alone_leaves_both_sides_with_the_same_ship()
    {
        using RestartingServer server = new();
        HomeVisit visit = new(shipLevel: 1, server: server);
        ShipHands hands = new(visit);
        RoomDesign design = hands.Design(MiningLaser);

        hands.Buy("weaponsMenuButton", design);
        hands.Build(hands.Place(design).Pixel);
        RoomMainEntity laser = hands.Room(room => room.RoomDesignId == MiningLaser);
        hands.Agree();
        hands.Game.ClickThrough("roomRushFreeButton");
        Assert.Equal(RoomStatus.Normal, laser.Room!.RoomStatus);
        hands.Agree();

        (Grid free, Vector2 pixel) = hands.Place(design, moved: laser);
        hands.Move(laser, pixel);
        Assert.Equal((free.column, free.row), (laser.Room!.Column, laser.Room.Row));
        hands.Agree();

        RoomMainEntity hold = hands.Room(room => room.RoomDesignId == MineralHold);
        RoomMainEntity tank = hands.Room(room => room.RoomDesignId == GasTank);
        RoomMainEntity bunks = hands.Room(room => room.RoomDesignId == BunkRoom);
        ((int, int), (int, int)) places = (PlaceOf(hold), PlaceOf(tank));
        hands.Move(hold, ShipHands.MiddleOf(tank.Object!));
        Assert.Equal(places, (PlaceOf(tank), PlaceOf(hold)));
        hands.Agree();

        hands.Choose(laser, "roomRemoveButton");
        hands.Game.Run(2);
        hands.Agree();
        hands.TakeOut("roomInventoryButton", () => hands.StoredRoom);
        hands.PutDown(hands.Place(design).Pixel);
        Assert.Null(hands.StoredRoom);
        hands.Agree();

        hands.Choose(bunks, "roomUpgradeButton", "roomMenuUpgradeRoomButton", "roomsSubMenuBuyButton");
        Assert.Equal(RoomStatus.Upgrading, bunks.Room!.RoomStatus);
        hands.Agree();
        hands.Game.ClickThrough("roomCancelButton");
        hands.Game.Run(3);
        hands.Game.ClickThrough("okButton");
        Assert.Equal(RoomStatus.Normal, bunks.Room!.RoomStatus);
        hands.Agree();

        server.Restart();
        hands.Agree();

        static (int, int) PlaceOf(RoomMainEntity room) => (room.Room!.Column, room.Room.Row);
    }

    [Fact]
    public void Whatever_comes_between_nothing_is_lost_and_the_player_can_go_on()
    {
        HomeVisit visit = new(prepare: Equip);
        ShipHands hands = new(visit);
        hands.Choose(hands.Room(room => room is { RoomType: RoomType.Medical }), "roomRemoveButton");
        hands.Choose(hands.Somebody, "characterRemoveButton");
        hands.Game.Run(2);
        hands.Agree();

        (string Name, Action Take)[] loads =
        [
            ("room", () => hands.Take(hands.Room(room => room is { RoomType: RoomType.Shield }))),
            ("crew", () => hands.Take(hands.Somebody)),
            ("stored room", () => hands.TakeOut("roomInventoryButton", () => hands.StoredRoom)),
            ("stored crew", () => hands.TakeOut("characterInventoryButton", () => hands.StoredCrew)),
            ("gear", () => hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Stapler))),
            ("module", () => hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Trampoline))),
        ];
        (string Name, Action Happen)[] interruptions =
        [
            ("Escape", () => hands.Game.Press(Key.Escape)),
            ("menu", () => visit.Do(() => HomeMenus.Instance!.ShowOptionsMenu())),
            ("other way", () => visit.Do(() => hands.Inventory.ShowRoomInventory())),
        ];
        foreach ((string load, Action take) in loads)
        {
            foreach ((string interruption, Action happen) in interruptions)
            {
                take();
                Assert.True(hands.Display.hand.Load != null, $"{load} is not taken before {interruption}.");
                hands.HoldOver(ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Engine).Object!));
                happen();
                hands.Game.Run(1);
                hands.PutDown(new(640, 100));
                hands.CloseAll();
                hands.Agree();
            }
        }
    }

    [Fact]
    public void Crew_gear_and_modules_go_where_they_are_set_down_and_elsewhere_may_be_thrown_out()
    {
        HomeVisit visit = new(prepare: Equip);
        ShipHands hands = new(visit);
        CharacterEntity member = hands.Somebody;
        RoomMainEntity shield = hands.Room(room => room is { RoomType: RoomType.Shield });
        RoomMainEntity wall = hands.Room(room => room is { RoomType: RoomType.Wall });

        hands.Move(member, ShipHands.MiddleOf(shield.Object!));
        Assert.Equal(shield, member.CurrentRoom);
        hands.Agree();

        hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Trampoline));
        hands.PutDown(ShipHands.MiddleOf(wall.Object!));
        hands.CloseAll();
        Assert.Empty(wall.Room!.ModuleItems);
        hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Trampoline));
        hands.PutDown(ShipHands.MiddleOf(shield.Object!));
        Assert.Equal([Trampoline], shield.Room!.ModuleItems.Select(item => item.ItemDesignId));
        hands.Agree();

        hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(Stapler));
        hands.PutDown(ShipHands.MiddleOf(member.Figure!.TouchableSign!));
        Assert.Equal([Stapler], member.Character!.EquippedItems.Select(item => item.ItemDesignId));
        hands.Agree();

        foreach ((int item, string reason) in new[]
            { (Stapler, "wears this already."), (CleanSlate, "has nothing to forget yet."), (Boots, "has no slot for this: Legs.") })
        {
            hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(item));
            Vector2 place = ShipHands.MiddleOf(member.Figure!.container!);
            hands.HoldOver(place);
            Assert.Equal($"{member.Character.CharacterName} {reason}", hands.Display.selectionMenu.noteText.Value);
            hands.PutDown(place);
            Assert.Equal("Airlock", hands.Game.TextOf("EjectionMenuPanel(Clone)/titleText"));
            hands.CloseAll();
            hands.Agree();
        }
    }

    [Theory, InlineData("chosen"), InlineData("in the hand"), InlineData("led to the embassy")]
    public void A_guest_goes_home_when_their_day_ends_and_nothing_is_asked_about_them_any_more(string moment)
    {
        int id = 0;
        HomeVisit visit = new(prepare: player =>
        {
            id = player.All<OvMainCharacter>().Last(static member => member.RoomId != 0).CharacterId;
            player.Change<OvMainCharacter>(member => (member.OwnerShipId, member.DeploymentDate) =
                (Player.AtHome().Get<OvShip>().ShipId, player.Now - CrewLeave.LoanTime + TimeSpan.FromMinutes(5)), id);
        });
        ShipHands hands = new(visit);
        CharacterEntity guest = hands.Ship.characterEntities.Single(member => member.Id == id);
        if (moment == "chosen") hands.Choose(guest);
        else if (moment == "in the hand") hands.Take(guest);
        else hands.Move(guest, ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Council).Object!));
        visit.Game.Skip(TimeSpan.FromMinutes(6));
        visit.Game.Run(0.2f);
        Assert.False(visit.Game.IsShown("characterProfileButton"));
        hands.PutDown(ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Shield).Object!));
        // They read that somebody else's crew can't be lent.
        if (moment == "led to the embassy") hands.CloseAll();
        visit.Game.Settle(1);
        Assert.DoesNotContain(hands.Ship.characterEntities, member => member.Id == id);
        hands.Agree();
    }

    [Theory, InlineData(Stapler), InlineData(Trampoline)]
    public void What_was_thrown_out_before_it_was_taken_up_again_is_put_down_without_a_word(int item)
    {
        using RestartingServer server = new();
        HomeVisit visit = new(server: server, prepare: Equip);
        ShipHands hands = new(visit);
        Vector2 shield = ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Shield).Object!);
        bool isLate = true;
        server.Holds = _ => () => Volatile.Read(ref isLate);
        visit.Do(() => ItemManager.Instance.DeleteItem(My.Ship.GetItemByItemDesignId(item)!.ItemId, 0, null));
        hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(item));
        Assert.NotNull(hands.Display.hand.Load);
        Volatile.Write(ref isLate, false);
        visit.Game.Run(1);
        hands.PutDown(shield);
        Assert.False(visit.Ask(static () => MenuPanelController.IsMenuPanelOpen));
        hands.Agree();
    }

    [Fact]
    public void What_is_moved_on_before_the_first_answer_comes_stays_where_the_player_has_put_it()
    {
        using RestartingServer server = new();
        HomeVisit visit = new(server: server);
        ShipHands hands = new(visit);
        CharacterEntity member = hands.Somebody;
        RoomMainEntity plate = hands.Room(static room => room.RoomType == RoomType.Wall);
        bool isLate = true;
        server.Holds = _ => () => Volatile.Read(ref isLate);
        foreach (RoomType goal in new[] { RoomType.Shield, RoomType.Engine })
        {
            hands.Move(member, ShipHands.MiddleOf(hands.Room(room => room.RoomType == goal).Object!));
            Assert.Equal(goal, member.CurrentRoom!.Room!.RoomType);
            hands.Move(plate, hands.Place(plate.RoomDesign!, moved: plate).Pixel);
        }
        MainSceneController scene = visit.Home;
        Volatile.Write(ref isLate, false);
        visit.Game.Settle(2);
        Assert.Same(scene, visit.Home);
        hands.Agree();
    }

    [Fact]
    public void Nobody_enters_a_room_before_the_server_has_given_it_a_number()
    {
        using RestartingServer server = new();
        ShipHands hands = new(new HomeVisit(shipLevel: 1, server: server));
        CharacterEntity member = hands.Somebody;
        int before = member.CurrentRoom!.Id;
        server.Loses = static path => path.Contains("BuyRoom", StringComparison.Ordinal);
        RoomDesign design = hands.Design(MiningLaser);
        hands.Buy("weaponsMenuButton", design);
        hands.Build(hands.Place(design).Pixel);
        RoomMainEntity laser = hands.Room(room => room.RoomDesignId == MiningLaser);
        hands.Move(member, ShipHands.MiddleOf(laser.Object!));
        Assert.Equal(before, member.CurrentRoom.Id);
        server.Loses = static _ => false;
        hands.Game.Run(10);
        hands.Move(member, ShipHands.MiddleOf(laser.Object!));
        Assert.Equal(laser, member.CurrentRoom);
        Assert.Equal(laser.Id, hands.Player.Get<OvMainCharacter>(member.Character!.CharacterId).RoomId);
    }

    [Fact]
    public void What_hurries_a_work_is_dropped_on_it_and_nowhere_else()
    {
        const int EggTimer = 3982, ReadingLamp = 3983, Coaches = 17;
        HomeVisit visit = new(shipLevel: 5, prepare: static somebody => somebody.Do(static player =>
        {
            foreach (int design in new[] { EggTimer, ReadingLamp })
                player.Save(new OvMainItem { ItemDesignId = design, Quantity = 2, ShipId = player.Get<OvShip>().ShipId });
            OvMainRoom site = player.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Shield);
            site.ServerRoomStatus = RoomStatus.Upgrading;
            site.UpgradeRoomDesignId = player.World.Tables.All<RoomDesign>()
                .First(design => design.UpgradeFromRoomDesignId == site.RoomDesignId).RoomDesignId;
            site.ConstructionStartDate = player.Now;
            player.Save(site);
            player.Save(new OvResearch
            {
                ResearchDesignId = Coaches, ResearchState = ResearchState.Researching, ResearchStartDate = player.Now,
            });
        }));
        ShipHands hands = new(visit);
        foreach ((int item, RoomType right, RoomType wrong) in new[]
            { (EggTimer, RoomType.Shield, RoomType.Research), (ReadingLamp, RoomType.Research, RoomType.Shield) })
        {
            hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(item));
            hands.PutDown(ShipHands.MiddleOf(hands.Room(room => room.RoomType == wrong).Object!));
            Assert.Equal("Airlock", hands.Game.TextOf("EjectionMenuPanel(Clone)/titleText"));
            hands.CloseAll();
            hands.TakeOut("equipmentInventoryButton", () => hands.CardOf(item));
            hands.PutDown(ShipHands.MiddleOf(hands.Room(room => room.RoomType == right).Object!));
            hands.Game.Click("useItemButton");
            hands.Game.Settle(1);
            Assert.Equal(1, hands.Player.All<OvMainItem>().Single(stack => stack.ItemDesignId == item).Quantity);
            hands.CloseAll();
        }
    }

    [Fact]
    public void Whoever_is_dragged_is_carried_without_a_click_before()
    {
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        CharacterEntity member = hands.Somebody;
        RoomMainEntity shield = hands.Room(room => room is { RoomType: RoomType.Shield });
        Vector2 goal = ShipHands.MiddleOf(shield.Object!);
        hands.Carry(ShipHands.MiddleOf(member.Figure!.container!), goal);
        hands.PutDown(goal);
        Assert.Equal(shield, member.CurrentRoom);
        hands.Agree();
    }

    [Fact]
    public void What_is_thrown_lands_where_the_quick_hand_lets_go()
    {
        ShipHands hands = new(new HomeVisit());
        CharacterEntity member = hands.Somebody;
        RoomMainEntity shield = hands.Room(room => room is { RoomType: RoomType.Shield });
        hands.Take(member);
        hands.Game.Stage.Pointer.Set(ShipHands.MiddleOf(shield.Object!), isDown: false);
        hands.Game.Run(2);
        Assert.Equal(shield, member.CurrentRoom);
        hands.Agree();
    }

    [Fact]
    public void Crew_is_stored_comes_back_aboard_and_leaves_for_good_only_when_the_player_says_so()
    {
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        CharacterEntity member = hands.Somebody;
        int id = member.Character!.CharacterId;
        int shield = hands.Room(room => room is { RoomType: RoomType.Shield }).Id;
        hands.Choose(member, "characterRemoveButton");
        hands.Game.Run(2);
        Assert.Equal(0, member.Character.RoomId);
        hands.Agree();

        // The open list lies there.
        hands.TakeOut("characterInventoryButton", () => hands.StoredCrew);
        hands.PutDown(hands.Overboard);
        hands.Agree();

        hands.TakeOut("characterInventoryButton", () => hands.StoredCrew);
        hands.PutDown(ShipHands.MiddleOf(hands.Game.Named("galaxyButton")));
        Assert.Contains("Fire Crew", hands.Game.TextOf("OptionPanel(Clone)/title"), StringComparison.Ordinal);
        hands.CloseAll();

        hands.TakeOut("characterInventoryButton", () => hands.StoredCrew);
        hands.PutDown(ShipHands.MiddleOf(hands.Ship.GetRoomEntityOnShipByID(shield)!.Object!));
        Assert.Equal(shield, member.Character.RoomId);
        Assert.Null(hands.StoredCrew);
        hands.Agree();

        CharacterEntity aboard = hands.Ship.characterEntities.Single(other => other.Id == id);
        // At the edge of the screen the ship moves on.
        foreach (Vector2 place in new[] { ShipHands.MiddleOf(hands.Room(room => room.RoomType == RoomType.Wall).Object!), hands.Overboard })
        {
            hands.Move(aboard, place);
            Assert.Contains("Fire Crew", hands.Game.TextOf("OptionPanel(Clone)/title"), StringComparison.Ordinal);
            hands.CloseAll();
            Assert.Equal(shield, member.Character.RoomId);
            Assert.False(aboard.isSelected);
            hands.Agree();
        }

        hands.Move(aboard, hands.Overboard);
        hands.Game.Run(3);
        hands.Game.ClickThrough("okButton");
        hands.Game.Run(2);
        Assert.DoesNotContain(hands.Ship.OvShip!.Characters, other => other.CharacterId == id);
        hands.Agree();
    }

    [Fact]
    public void The_bar_stays_shut_until_the_last_of_those_who_fly_there_has_landed()
    {
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        foreach (bool isShut in new[] { true, true, false })
        {
            if (isShut) visit.Do(() => CrewQuarters.Instance!.LeaveRoom(hands.Somebody));
            hands.Game.Run(0.6f);
            Assert.Equal(isShut, hands.Inventory.blockRaycastLayerForInventory.Active);
        }
    }

    [Fact]
    public void Whoever_is_alone_aboard_hears_that_they_keep_watch_and_then_takes_a_seat_in_the_embassy()
    {
        HomeVisit visit = new(prepare: static player =>
        {
            foreach (OvMainCharacter member in player.All<OvMainCharacter>().Where(static member => member.RoomId != 0).Skip(1))
                player.Change<OvMainCharacter>(static other => other.RoomId = 0, member.CharacterId);
        });
        ShipHands hands = new(visit);
        CharacterEntity last = hands.Ship.characterEntities.Single(static member => member.CurrentRoom != null);
        RoomMainEntity embassy = hands.Room(static room => room is { RoomType: RoomType.Council });
        hands.Move(last, ShipHands.MiddleOf(embassy.Object!));
        Assert.Equal(CrewPlaces.KeepWatch, hands.Game.TextOf("AlertPanel(Clone)/message"));
        hands.CloseAll();
        Assert.Equal(embassy, last.CurrentRoom);
        hands.Agree();
    }

    [Theory]
    [InlineData(120, -150)]
    [InlineData(400, -150)]
    [InlineData(300, -20)]
    public void A_card_that_is_dragged_up_out_of_the_bar_comes_along_and_the_ship_stays_where_it_is(int sideways, int up)
    {
        HomeVisit visit = new(prepare: static player => player.Change<OvMainCharacter>(static member => member.RoomId = 0,
            player.All<OvMainCharacter>().Last().CharacterId));
        ShipHands hands = new(visit);
        hands.Game.ClickThrough("characterInventoryButton");
        Vector2 camera = visit.Home.focusCamera.Box.Position;
        Vector2 start = ShipHands.MiddleOf(hands.StoredCrew!.GetBelow<CrewFigure>()!.TouchableSign!);
        hands.Carry(start, start + new Vector2(sideways, 0), start + new Vector2(sideways, up));
        // Where all cards are seen, nobody who draws one far aside means the list.
        Assert.Equal(up < -54, hands.Display.hand.Load != null);
        Assert.Equal(camera, visit.Home.focusCamera.Box.Position);
    }

    [Theory]
    [InlineData(-100, false)]
    [InlineData(-120, true)]
    public void The_grid_gives_a_card_to_whoever_drags_it_up_far_enough_also_aslant(int up, bool isTaken)
    {
        ShipHands hands = new(new HomeVisit(prepare: Equip));
        hands.Game.ClickThrough("equipmentInventoryButton", "openInventoryButton");
        InventoryGridCellController card = hands.Game.Stage.FindAll<InventoryGridCellController>().First(cell => cell.Object.IsShown);
        Vector2 start = ShipHands.MiddleOf(card.Object);
        hands.Carry(start, start + new Vector2(10, 0), start + new Vector2(200, 0), start + new Vector2(200, up));
        Assert.Equal(isTaken, hands.Display.hand.Load != null);
    }

    [Fact]
    public void The_grid_makes_way_for_another_list_and_comes_back_with_the_items()
    {
        HomeVisit visit = new(prepare: static player =>
        {
            Equip(player);
            player.Change<OvMainCharacter>(static member => member.RoomId = 0, player.All<OvMainCharacter>().Last().CharacterId);
        });
        visit.Game.ClickThrough("equipmentInventoryButton", "openInventoryButton");
        foreach ((string tab, bool isOn) in new[]
        {
            ("characterInventoryButton", false),
            ("equipmentInventoryButton", true),
            ("equipmentInventoryButton", false),
            ("equipmentInventoryButton", false),
        })
        {
            visit.Game.ClickThrough(tab);
            Assert.Equal(isOn, visit.Ask(static () => FullInventoryController.instance!.IsOn));
        }
    }

    [Fact]
    public void Who_is_flicked_stays_where_they_are_and_hangs_on_no_pointer()
    {
        ShipHands hands = new(new HomeVisit());
        Vector2 start = ShipHands.MiddleOf(hands.Somebody.Figure!.container!);
        foreach ((Vector2 way, bool isDown) in new[] { (default, false), (default, true), (new Vector2(12, 0), false) })
        {
            hands.Game.Stage.Pointer.Set(start + way, isDown);
            hands.Game.Run(0.1f);
        }
        Assert.Null(hands.Display.hand.Load);
        Assert.Null(hands.Display.selectedObject);
        hands.Agree();
    }

    [Fact]
    public void The_right_button_takes_up_nobody()
    {
        ShipHands hands = new(new HomeVisit());
        Vector2 start = ShipHands.MiddleOf(hands.Somebody.Figure!.container!);
        foreach (float way in new[] { 0f, 30, 60 })
        {
            hands.Game.Stage.Pointer.Set(start + new Vector2(way, 0), isDown: false);
            hands.Game.Stage.Pointer.SetButton(PointerButton.Right, isDown: true);
            hands.Game.Run(0.1f);
        }
        Assert.Null(hands.Display.hand.Load);
        hands.Game.Stage.Pointer.SetButton(PointerButton.Right, isDown: false);
        hands.Game.Run(0.5f);
        hands.Agree();
    }

    [Fact]
    public void Whoever_turns_to_another_window_finds_what_they_carried_where_it_was()
    {
        ShipHands hands = new(new HomeVisit());
        CharacterEntity member = hands.Somebody;
        RoomMainEntity before = member.CurrentRoom as RoomMainEntity ?? throw new InvalidOperationException("They stand nowhere.");
        Vector2 goal = ShipHands.MiddleOf(hands.Room(room => room is { RoomType: RoomType.Shield }).Object!);
        hands.Carry(ShipHands.MiddleOf(member.Figure!.container!), goal);
        Assert.NotNull(hands.Display.hand.Load);
        hands.Game.Stage.SetFocus(false);
        hands.PutDown(goal);
        hands.Game.Stage.SetFocus(true);
        Assert.Equal(before, member.CurrentRoom);
        hands.Agree();
    }

    [Fact]
    public void What_hangs_on_the_pointer_waits_while_that_is_beside_the_window()
    {
        HomeVisit visit = new(shipLevel: 1);
        ShipHands hands = new(visit);
        hands.Buy("weaponsMenuButton", hands.Design(MiningLaser));
        hands.Game.Stage.Pointer.Set(hands.Place(hands.Design(MiningLaser)).Pixel, isDown: false);
        hands.Game.Run(0.5f);
        (Vector2, Vector2) before = Places();
        hands.Game.Stage.Pointer.Set(Pointer.Away, isDown: false);
        hands.Game.Run(1);
        Assert.Equal(before, Places());

        (Vector2, Vector2) Places() => (hands.Display.selectionHighlight.Box.WorldPosition, visit.Home.focusCamera.Box.Position);
    }

    [Fact]
    public void A_room_that_is_finished_while_it_is_carried_is_back_in_its_place()
    {
        HomeVisit visit = new(shipLevel: 5, prepare: static somebody => somebody.Do(static player =>
        {
            OvMainRoom site = player.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Shield);
            site.ServerRoomStatus = RoomStatus.Upgrading;
            site.UpgradeRoomDesignId = player.World.Tables.All<RoomDesign>()
                .First(design => design.UpgradeFromRoomDesignId == site.RoomDesignId).RoomDesignId;
            site.ConstructionStartDate = player.Now;
            player.Save(site);
        }));
        ShipHands hands = new(visit);
        RoomMainEntity site = hands.Room(static room => room.RoomType == RoomType.Shield);
        (Vector2, Vector2) before = Places();
        hands.Take(site);
        Assert.NotNull(hands.Display.hand.Load);
        hands.Game.Skip(TimeSpan.FromSeconds(site.Room!.ConstructionTimeRemaining + 1));
        hands.Game.Run(1);
        Assert.Null(hands.Display.hand.Load);
        Assert.Equal(before, Places());

        (Vector2, Vector2) Places() => (site.Object!.Box.Position, site.Figure!.frame!.Box.Position);
    }

    [Fact]
    public void What_is_let_go_of_below_a_popup_is_back_in_its_place()
    {
        ShipHands hands = new(new HomeVisit());
        CharacterEntity member = hands.Somebody;
        hands.Choose(member);
        Vector2 start = ShipHands.MiddleOf(member.Figure!.container!), goal = start + new Vector2(60, 0);
        hands.Carry(start, goal);
        Assert.NotNull(hands.Display.hand.Load);
        hands.Game.Do(static () => AlertController.ShowError("The tea is cold."));
        hands.Game.Stage.Pointer.Set(goal, isDown: false);
        hands.Game.Run(1);
        Assert.Null(hands.Display.hand.Load);
        hands.CloseAll();
        hands.Agree();
    }

    [Fact]
    public void A_bought_room_waits_where_it_fits_and_is_given_up_only_beside_the_ship()
    {
        HomeVisit visit = new(shipLevel: 1,
            prepare: static player => player.Change<OvShip>(static ship => ship.SkinItemDesignId = PicnicCloth));
        ShipHands hands = new(visit);
        RoomDesign design = hands.Design(MiningLaser);
        int rooms = hands.Ship.roomEntities.Count;
        hands.Buy("weaponsMenuButton", design);
        Vector2 bridge = ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Bridge).Object!);
        // A press where the shop's button was counts again after a second.
        Vector2 besideShip = hands.Game.Stage.Pointer.Pixel;
        foreach ((Vector2 place, bool isKept) in new[] { (bridge, true), (besideShip, false) })
        {
            Assert.Equal("Build it here for 180 Minerals", hands.Display.selectionMenu.noteText.Value);
            hands.PutDown(place);
            Assert.Equal(isKept, hands.Display.hand.Load != null);
            Assert.Equal(rooms, hands.Ship.roomEntities.Count);
        }
        hands.Agree();
        hands.Buy("weaponsMenuButton", design);

        // The second press of an impatient hand, where the shop's button was.
        hands.PutDown(hands.Game.Stage.Pointer.Pixel);
        Assert.NotNull(hands.Display.hand.Load);
        (Grid chosen, Vector2 pixel) = hands.Places(design).Last();
        hands.ClickAt(pixel);
        Assert.Equal(rooms, hands.Ship.roomEntities.Count);
        PressNote(hands);
        Assert.Equal(rooms + 1, hands.Ship.roomEntities.Count);
        RoomMainEntity laser = hands.Room(static room => room.RoomDesignId == MiningLaser);
        Assert.Equal((chosen.column, chosen.row), (laser.Room!.Column, laser.Room.Row));
        // The hull is wrapped, and so is what the new gun has on it.
        SceneObject gun = laser.Figure!.exterior!;
        Sprite? wrap = gun.Get<RoomExterior>()!.skin.Get<Image>()!.Sprite;
        Assert.NotNull(wrap);
        Assert.Equal(hands.Ship.Figure!.exteriorSkin!.Get<Image>()!.Sprite, wrap);
        hands.Agree();
    }

    [Theory, InlineData(0.02f, 0.95f), InlineData(0.98f, 0.5f)]
    public void A_bought_room_is_built_where_it_was_offered_wherever_its_picture_is_pressed(float x, float y)
    {
        ShipHands hands = new(new HomeVisit(shipLevel: 1));
        RoomDesign design = hands.Design(RoomMainEntity.CommandCenter);
        hands.Buy("supportMenuButton", design);
        Box picture = hands.Display.selectionHighlight.Box;
        Vector2 offered = picture.Position;
        Vector2 pixel = PixelAt(x, y);
        // The free place beside it, on the way there.
        hands.Game.Stage.Pointer.Set(PixelAt(1.2f, 0.5f), isDown: false);
        hands.Game.Run(0.1f);
        Assert.Equal(offered, picture.Position);
        hands.ClickAt(pixel);
        Assert.Equal(offered, hands.Room(room => room.RoomDesign == design).LocalPosition.ConvertToVector2());

        Vector2 PixelAt(float right, float up) =>
            Vector2.Transform(new Vector2(picture.Rect.X, picture.Rect.Y) + new Vector2(right, up) * picture.Size, picture.ToScreen);
    }

    [Fact]
    public void A_room_is_held_by_the_end_at_which_it_was_taken()
    {
        ShipHands hands = new(new HomeVisit());
        RoomMainEntity gym = hands.Room(static room => room is { RoomType: RoomType.Training });
        RoomMainEntity ward = hands.Room(static room => room is { RoomType: RoomType.Medical });
        (int, int) goal = (ward.Room!.Column, ward.Room.Row);
        Vector2 start = EndOf(gym);
        hands.ClickAt(start);
        hands.Carry(start, EndOf(ward));
        hands.PutDown(EndOf(ward));
        Assert.Equal(goal, (gym.Room!.Column, gym.Room.Row));

        static Vector2 EndOf(RoomMainEntity room) =>
            Vector2.Transform(new(room.Object!.Box.Rect.X + 3, room.Object.Box.Rect.Middle.Y), room.Object.Box.ToScreen);
    }

    [Fact]
    public void A_chosen_room_can_also_be_taken_by_its_frame()
    {
        ShipHands hands = new(new HomeVisit());
        hands.ClickAt(ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Training).Object!));
        Box frame = hands.Display.selectionHighlight.Box;
        Vector2 edge = Vector2.Transform(new(frame.Rect.X + 1, frame.Rect.Middle.Y), frame.ToScreen);
        hands.Carry(edge, edge + new Vector2(40, 0));
        Assert.NotNull(hands.Display.hand.Load);
    }

    [Fact]
    public void A_bought_room_that_is_let_go_where_it_does_not_fit_waits_where_it_was_and_a_drag_beside_it_moves_the_view()
    {
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        int rooms = hands.Ship.roomEntities.Count;
        hands.Buy("weaponsMenuButton", hands.Design(MiningLaser));
        SceneObject picture = hands.Display.selectionHighlight;
        Vector2 offered = picture.Box.Position;
        Vector2 lift = ShipHands.MiddleOf(hands.Room(static room => room is { RoomType: RoomType.Lift, Row: 8 }).Object!);
        hands.Carry(ShipHands.MiddleOf(picture), lift);
        Assert.Equal("It doesn't fit here.", hands.Display.selectionMenu.noteText.Value);
        hands.PutDown(lift);
        Assert.Equal((offered, rooms), (picture.Box.Position, hands.Ship.roomEntities.Count));

        Vector2 camera = visit.Home.focusCamera.Box.Position;
        Vector2 free = hands.Place(hands.Design(MiningLaser)).Pixel;
        hands.Carry(free, free + new Vector2(40, 0));
        hands.PutDown(free + new Vector2(40, 0));
        Assert.NotEqual(camera, visit.Home.focusCamera.Box.Position);
        Assert.Equal((offered, rooms), (picture.Box.Position, hands.Ship.roomEntities.Count));
        hands.Carry(ShipHands.MiddleOf(picture), hands.Overboard);
        Assert.Equal("Don't build it", hands.Display.selectionMenu.noteText.Value);
        hands.PutDown(hands.Overboard);
        Assert.Equal((null, rooms), (hands.Display.hand.Load, hands.Ship.roomEntities.Count));
    }

    [Fact]
    public void A_bought_room_that_fits_nowhere_says_so_and_any_press_gives_it_up()
    {
        const int Engine = 4;
        ShipHands hands = new(new HomeVisit(shipLevel: 8));
        hands.Buy("defenceMenuButton", hands.Design(Engine));
        Assert.StartsWith("No place is left for it.", hands.Display.selectionMenu.noteText.Value, StringComparison.Ordinal);
        hands.ClickAt(ShipHands.MiddleOf(hands.Room(static room => room.RoomType == RoomType.Bridge).Object!));
        Assert.Null(hands.Display.hand.Load);
    }

    /// <summary>It looks like a button.</summary>
    private static void PressNote(ShipHands hands) => hands.PutDown(ShipHands.MiddleOf(hands.Display.selectionMenu.notePanel));

    [Fact]
    public void A_click_in_a_menu_that_has_opened_by_itself_builds_nothing()
    {
        HomeVisit visit = new(shipLevel: 1);
        ShipHands hands = new(visit);
        RoomDesign design = hands.Design(MiningLaser);
        int minerals = hands.StoredMinerals;
        hands.Buy("weaponsMenuButton", design);
        hands.Game.ShowPanel("OptionsMenuPanel");
        hands.PutDown(hands.Place(design).Pixel);
        hands.CloseAll();
        Assert.Equal(minerals, hands.StoredMinerals);
        hands.Agree();
    }

    /// <summary>The next plate waits already while they read about the first one.</summary>
    [Fact]
    public void A_press_that_ends_a_tip_builds_nothing()
    {
        const int Plate = 16;
        HomeVisit visit = new(shipLevel: 1, prepare: static player =>
        {
            player.Change<OvUser>(static user => user.TipStatus = ~(1L << (int)TutorialTip.Wall));
            player.Do(static own =>
            {
                foreach (OvMainRoom plate in own.All<OvMainRoom>().Where(static room => room.RoomType == RoomType.Wall)) own.Delete(plate);
            });
        });
        ShipHands hands = new(visit);
        hands.Buy("defenceMenuButton", hands.Design(Plate));
        hands.PutDown(hands.Place(hands.Design(Plate)).Pixel);
        int minerals = hands.StoredMinerals;
        visit.Game.Run(4);
        Assert.StartsWith("Build it here for", hands.Display.selectionMenu.noteText.Value, StringComparison.Ordinal);
        hands.ClickAt(hands.Place(hands.Design(Plate)).Pixel);
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("tutorialDialogText"));
        Assert.Equal(minerals, hands.StoredMinerals);
        hands.PutDown(hands.Place(hands.Design(Plate)).Pixel);
        Assert.True(hands.StoredMinerals < minerals);
    }

    [Fact]
    public void A_double_click_that_closes_a_message_builds_nothing()
    {
        HomeVisit visit = new(shipLevel: 1);
        ShipHands hands = new(visit);
        RoomDesign design = hands.Design(MiningLaser);
        int rooms = hands.Ship.roomEntities.Count;
        hands.Buy("weaponsMenuButton", design);
        visit.Do(static () => AlertController.ShowError("The tea is cold."));
        visit.Game.Run(1);
        foreach (bool isDown in new[] { true, false, true, false })
        {
            visit.Game.Stage.Pointer.Set(ShipHands.MiddleOf(hands.Display.selectionHighlight), isDown);
            visit.Game.Run(0.05f);
        }
        Assert.False(visit.Ask(static () => AlertController.IsAnyAlertOpen));
        Assert.Equal(rooms, hands.Ship.roomEntities.Count);
    }

    [Fact]
    public void The_next_armor_plate_waits_in_sight_of_whoever_has_come_close_and_a_grey_button_gives_it_up()
    {
        const int Plate = 16;
        HomeVisit visit = new(shipLevel: 3);
        ShipHands hands = new(visit);
        hands.Buy("defenceMenuButton", hands.Design(Plate));
        Vector2 best = hands.Display.selectionHighlight.Box.Position;
        Turn(new(640, 360), 1);
        Assert.Equal("It doesn't fit here.", hands.Display.selectionMenu.noteText.Value);
        Turn(new(640, 360), -1);
        Assert.Equal(best, hands.Display.selectionHighlight.Box.Position);
        Assert.StartsWith("Build it here", hands.Display.selectionMenu.noteText.Value, StringComparison.Ordinal);
        Vector2 place = hands.Places(hands.Design(Plate)).Last().Pixel;
        Turn(place, 1);
        hands.Carry(ShipHands.MiddleOf(hands.Display.selectionHighlight), place);
        hands.Game.Stage.Pointer.Set(place, isDown: false);
        // It comes before anybody has seen the buttons light up.
        hands.Game.Run(0.1f);
        Assert.NotNull(hands.Display.hand.Load);
        Assert.True(new Rect(0, 0, 1280, 720).Contains(ShipHands.MiddleOf(hands.Display.selectionHighlight)));

        int rooms = hands.Ship.roomEntities.Count;
        hands.ClickAt(ShipHands.MiddleOf(hands.Game.Named("missionsButton")));
        Assert.True(visit.Ask(static () => MenuPanelController.IsMenuPanelOpen));
        Assert.Equal(rooms, hands.Ship.roomEntities.Count);

        void Turn(Vector2 at, int way)
        {
            for (int notch = 0; notch < 20; notch++)
            {
                hands.Game.Stage.Pointer.Set(at, isDown: false, wheelTurn: way);
                hands.Game.Run(0.1f);
            }
        }
    }

    [Fact]
    public void A_bought_room_waits_where_the_crew_can_walk_in()
    {
        HomeVisit visit = new(shipLevel: 1, prepare: static player => player.Do(static own =>
        {
            OvMainRoom top = own.All<OvMainRoom>().Where(static room => room.RoomType == RoomType.Lift).MinBy(static room => room.Row)!;
            top.RoomStatus = RoomStatus.Inventory;
            own.Save(top);
        }));
        ShipHands hands = new(visit);
        RoomDesign design = hands.Design(MiningLaser);
        RoomMainEntity bridge = hands.Room(static room => room.RoomType == RoomType.Bridge);
        Assert.False(HasWay(hands.Place(design).Cell));

        hands.Buy("weaponsMenuButton", design);
        PressNote(hands);
        OvRoom gun = hands.Room(static room => room.RoomDesignId == MiningLaser).Room!;
        Assert.True(HasWay(hands.Ship.gridMap!.grid[gun.Column, gun.Row]));

        // Not to the cell itself, which is no floor yet, but to what lies beside the room.
        bool HasWay(Grid cell) => visit.Ask(() => new[] { cell.column - 1, cell.column + design.Columns }.Any(column =>
            hands.Ship.gridMap!.FindPathFromStart(hands.Ship.gridMap.grid[bridge.Room!.Column, bridge.Room.Cells.FloorRow],
                hands.Ship.gridMap.grid[column, cell.row]).Length > 0));
    }

    [Fact]
    public void A_lift_that_finds_no_place_at_the_shaft_says_so_and_waits_for_another()
    {
        const int Lift = 2;
        ShipHands hands = new(new HomeVisit(shipLevel: 3));
        RoomDesign design = hands.Design(Lift);
        int rooms = hands.Ship.roomEntities.Count;
        hands.Buy("supportMenuButton", design);
        hands.PutDown(hands.Place(design, isFree: false).Pixel);
        Assert.Equal("Your lift can't go any further.", hands.Display.selectionMenu.noteText.Value);
        PressNote(hands);
        Assert.Equal(rooms, hands.Ship.roomEntities.Count);
        hands.Build(hands.Place(design).Pixel);
        Assert.Equal(rooms + 1, hands.Ship.roomEntities.Count);
    }

    [Fact]
    public void Before_a_lift_moves_or_is_stored_the_player_reads_who_is_cut_off()
    {
        const string Loss = "Then nobody gets to";
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        RoomMainEntity lift = hands.Room(static room => room is { RoomType: RoomType.Lift, Row: 2 });
        hands.Choose(lift);
        visit.Game.Stage.Pointer.Set(ShipHands.MiddleOf(visit.Game.Named("roomRemoveButton")), isDown: false);
        visit.Game.Run(0.1f);
        Assert.StartsWith(Loss, visit.Game.TextOf("refusalText"), StringComparison.Ordinal);
        visit.Do(hands.Display.Deselect);
        hands.Take(lift);
        foreach (bool isSwap in new[] { false, true })
        {
            hands.HoldOver(hands.Place(lift.RoomDesign!, moved: lift, isSwap: isSwap).Pixel);
            Assert.Contains(Loss, hands.Display.selectionMenu.noteText.Value);
            Assert.Equal(isSwap, hands.Display.selectionMenu.noteText.Value.StartsWith("Swap with", StringComparison.Ordinal));
        }
    }

    [Fact]
    public void Whoever_has_an_arrow_is_chosen_by_a_click_on_it()
    {
        HomeVisit visit = new(prepare: static player =>
        {
            foreach (OvMainCharacter member in player.All<OvMainCharacter>())
                player.Change<OvMainCharacter>(static one => (one.Level, one.Xp) = (1, 1_000_000), member.CharacterId);
        });
        ShipHands hands = new(visit);
        CharacterEntity member = hands.Somebody;
        Assert.True(member.Figure!.levelUpIcon!.IsShown);
        hands.ClickAt(ShipHands.MiddleOf(member.Figure.levelUpIcon));
        Assert.Equal(member.Object, hands.Display.selectedObject);
    }

    [Fact]
    public void A_second_click_on_somebody_lets_go_of_them()
    {
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        CharacterEntity member = hands.Somebody;
        hands.Choose(member);
        Assert.Equal(member.Object, hands.Display.selectedObject);
        hands.Choose(member);
        Assert.Null(hands.Display.selectedObject);
    }

    [Fact]
    public void Whoever_is_about_to_become_one_with_somebody_else_can_be_chosen_but_not_carried_off()
    {
        HomeVisit visit = new(prepare: static player => player.Do(static own =>
        {
            OvMainRoom bunks = own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Bedroom);
            OvMainCharacter sleeper = own.All<OvMainCharacter>().Last();
            sleeper.RoomId = bunks.RoomId;
            sleeper.AvailableDate = own.Now.AddHours(5);
            own.Save(sleeper);
        }));
        ShipHands hands = new(visit);
        CharacterEntity sleeper = hands.Ship.characterEntities.Single(static member => !member.Character!.IsAvailable);
        hands.Choose(sleeper);
        Assert.Equal(sleeper.Object, hands.Display.selectedObject);
        Vector2 start = ShipHands.MiddleOf(sleeper.Figure!.container!);
        hands.Carry(start, start + new Vector2(0, 60));
        Assert.Equal((null, null), (hands.Display.hand.Load, hands.Display.selectedObject));
    }

    [Fact]
    public void Crew_who_are_dragged_out_of_a_list_that_still_scrolls_come_aboard()
    {
        HomeVisit visit = new(shipLevel: 10, prepare: static player =>
        {
            foreach (OvMainCharacter member in player.All<OvMainCharacter>().Skip(1))
            {
                member.RoomId = 0;
                player.Save(member);
            }
        });
        ShipHands hands = new(visit);
        hands.Game.ClickThrough("characterInventoryButton");
        Vector2 first = ShipHands.MiddleOf(hands.StoredCrew!);
        Vector2 further = first + new Vector2(300, 0);
        hands.Carry(further, first);
        hands.PutDown(first);
        Assert.True(hands.Inventory.inventoryCharacterScroller.Scroll.X > 0);
        StoredCrewCell last = hands.Game.Stage.FindAll<StoredCrewCell>().MaxBy(static card => card.Object.Box.Offset.X)!;
        OvCharacter member = last.Record;
        RoomMainEntity shield = hands.Room(room => room is { RoomType: RoomType.Shield });
        Vector2 start = ShipHands.MiddleOf(last.Object);
        Vector2 aside = start + new Vector2(60, 0);
        hands.Carry(start, aside, aside - new Vector2(0, 150));
        hands.PutDown(ShipHands.MiddleOf(shield.Object!));
        Assert.Equal(shield.Id, member.RoomId);
        hands.Agree();
    }

    [Fact]
    public void A_stored_room_takes_the_place_of_one_of_its_size_which_is_stored_for_it()
    {
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        RoomMainEntity medical = hands.Room(room => room is { RoomType: RoomType.Medical });
        RoomMainEntity gym = hands.Room(room => room is { RoomType: RoomType.Training });
        (int Column, int Row) place = (gym.Room!.Column, gym.Room.Row);
        hands.Choose(medical, "roomRemoveButton");
        hands.Game.Run(2);
        hands.TakeOut("roomInventoryButton", () => hands.StoredRoom);
        hands.PutDown(ShipHands.MiddleOf(gym.Object!));
        Assert.Equal(RoomStatus.Inventory, gym.Room.RoomStatus);
        Assert.Equal(place, (medical.Room!.Column, medical.Room.Row));
        hands.Agree();
    }

    [Fact]
    public void What_a_stored_room_has_made_fills_the_stores_and_the_player_agrees_to_lose_the_rest()
    {
        HomeVisit visit = new(prepare: static player => HomeShip.Give(player, player.See(static own => own.Ship.MineralCapacity) - 30));
        ShipHands hands = new(visit);
        visit.Game.Skip(TimeSpan.FromHours(1));
        visit.Game.Run(2);
        RoomMainEntity drill = hands.Room(room => room is { RoomType: RoomType.Mineral });
        hands.Choose(drill, "roomRemoveButton");
        // Nobody can say yes at once.
        visit.Game.Run(5);
        Assert.EndsWith("Are you sure you want to discard these Minerals?", visit.Game.TextOf("OptionPanel(Clone)/content"),
            StringComparison.Ordinal);
        // The drill goes on while they read.
        string lost = visit.Game.TextOf("OptionPanel(Clone)/content");
        visit.Game.Skip(TimeSpan.FromMinutes(10));
        visit.Game.Run(0.2f);
        Assert.NotEqual(lost, visit.Game.TextOf("OptionPanel(Clone)/content"));
        visit.Game.Click("okButton");
        visit.Game.Run(2);
        Assert.Equal(RoomStatus.Inventory, drill.Room!.RoomStatus);
        Assert.Equal(visit.Ask(static () => My.Ship.MineralCapacity), hands.StoredMinerals);
        hands.Agree();
    }

    [Fact]
    public void What_the_server_refuses_is_told_and_undone()
    {
        HomeVisit visit = new();
        ShipHands hands = new(visit);
        RoomMainEntity plate = hands.Room(room => room is { RoomType: RoomType.Wall });
        (Grid free, Vector2 pixel) = hands.Place(plate.RoomDesign!, moved: plate);
        // Played elsewhere, the ship has become another one.
        OvMainRoom other = hands.Player.All<OvMainRoom>().Find(room => room.RoomType == RoomType.Wall && room.RoomId != plate.Id)!;
        other.Column = free.column;
        other.Row = free.row;
        hands.Player.Save(other);
        hands.Move(plate, pixel);
        Assert.Equal("There is no room for it here.", hands.Game.TextOf("message"));
        // The game starts anew, with what the server has.
        hands.Game.ClickThrough("AlertPanel(Clone)/button");
        Assert.Equal("LoadingScene", hands.Game.Stage.Scenes.Active.Name);
    }
}
