using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Cosmetics;
using Orvane.Game.Galaxy;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Changes;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Store.Payments;
using Orvane.Game.Store.Shop;
using Orvane.Game.Tests.Galaxy;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tutorial;
using Orvane.Game.Visuals.Widgets.Bars;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Rules.Ships;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Store.Shop;

[TakesLong]
public sealed class ShopTests
{
    private const int Minerals = 3, Jab = 101, JabMended = 102;

    [Fact]
    public void The_next_hull_is_bought_after_a_question_and_the_server_builds_it_too()
    {
        HomeVisit visit = new(shipLevel: 1, minerals: 3000);
        Open(visit, "shopButton", "shipsMenuButton");
        Assert.Equal("Lv.2 Jab, Mended", visit.Game.TextOf("shipsSubMenuShipNameText"));
        visit.Game.ClickThrough("shipsSubMenuBuyButton");
        Assert.Equal(Jab, visit.Player.Get<OvShip>().ShipDesignId);
        visit.Game.ClickThrough("okButton");
        Assert.Equal(JabMended, visit.Player.Get<OvShip>().UpgradeShipDesignId);
        Assert.Equal((600, 600), (Stored(visit), visit.Ask(() => My.Ship.TotalMinerals)));
        Assert.Contains("remaining", visit.Game.TextOf("ShipUpgradeSign(Clone)/text"), StringComparison.Ordinal);
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void The_next_hull_is_sold_once_the_tutorial_is_there_and_is_not_explained_to_whoever_has_just_bought_it()
    {
        HomeVisit visit = new(shipLevel: 1, minerals: 3000);
        TeachFrom(visit, TutorialStep.AdvanceBattleMonitor);
        Open(visit, "shopButton");
        Assert.False(visit.Game.IsShown("shipsMenuButton"));
        visit.Do(MenuPanelController.CloseAllMenuPanels);
        TeachFrom(visit, TutorialStep.UpgradeShipTapShop);
        visit.Game.Run(1);
        Open(visit, "shopButton", "shipsMenuButton", "shipsSubMenuBuyButton");
        visit.Game.ClickThrough("okButton");
        visit.Game.Run(2);
        Assert.StartsWith("The yard", visit.Game.TextOf("tutorialDialogText"), StringComparison.Ordinal);
    }

    /// <summary>The lesson about it waits until it can be paid.</summary>
    [Theory]
    [InlineData(TutorialStep.AdvanceBattleMonitor)]
    [InlineData(TutorialStep.TapStoreForRecruit)]
    public void Whoever_has_won_the_second_battle_sees_what_the_next_hull_costs(TutorialStep step)
    {
        HomeVisit visit = new(shipLevel: 1, minerals: 0);
        visit.Do(() =>
        {
            My.User.CompletedMissionDesignIds = [1];
            BattleManager.Instance.pvpBattles =
                [new() { OutcomeType = OutcomeType.AttackerWon, AttackingShipId = My.Ship.ShipId, AttackingUserId = My.User.Id }];
        });
        TeachFrom(visit, step);
        Open(visit, "shopButton", "shipsMenuButton");
        Assert.True(visit.Game.IsShown("shipsSubMenuBuyButton"));
    }

    private static void TeachFrom(HomeVisit visit, TutorialStep step) => visit.Do(() =>
    {
        TutorialManager.Instance.CurrentStep = step;
        TutorialManager.tutorialing = true;
    });

    [Fact]
    public void A_room_for_a_larger_ship_can_be_looked_at_and_says_nothing_of_places_here()
    {
        HomeVisit visit = new(shipLevel: 4);
        Open(visit, "shopButton", "weaponsMenuButton", "Shop Hangar Lv.1");
        Assert.Equal(("AVAILABLE AT SHIP LEVEL 5", ""),
            (visit.Game.TextOf("roomsSubMenuBuyButtonText"), visit.Game.TextOf("warningText")));
    }

    [Fact]
    public void Whoever_buys_more_than_the_reactor_feeds_reads_that_it_begins_battles_without_power()
    {
        HomeVisit visit = new(shipLevel: 2, prepare: static player =>
            player.Do(static own => own.Delete(own.All<OvMainRoom>().First(static room => room.RoomType == RoomType.Laser))));
        Open(visit, "shopButton", "weaponsMenuButton");
        Assert.Equal("Begins battles without power. You can give it some.", visit.Game.TextOf("warningText"));
    }

    [Fact]
    public void A_hull_tells_what_it_asks_for()
    {
        HomeVisit visit = new(shipLevel: 1, minerals: 3000, prepare: static player => player.HasOwnTables = true);
        visit.Do(() => ShipManager.Instance.GetShipDesignById(JabMended)!.RequirementString = "item:3932");
        Open(visit, "shopButton", "shipsMenuButton", "requirementInfoButton");
        Assert.Equal("<color=yellow>Carpet Sample</color> x1", visit.Game.TextOf("message"));
    }

    [Theory]
    [InlineData(TutorialStep.TapCrewButton, true)]
    [InlineData(TutorialStep.TapRecruit, false)]
    public void Whoever_is_led_to_their_first_draw_cannot_scroll_past_it(TutorialStep step, bool expected)
    {
        HomeVisit visit = new(shipLevel: 1);
        visit.Do(() =>
        {
            TutorialManager.Instance.CurrentStep = step;
            TutorialManager.tutorialing = true;
        });
        visit.Game.ShowPanel("CrewDrawShopMenuPanel");
        Assert.Equal(expected, visit.Game.Named("drawsSelectionList").Get<ScrollList>()!.Locked);
    }

    [Fact]
    public void A_shop_with_tabs_sells_the_next_hull_in_the_same_window()
    {
        HomeVisit visit = new(shipLevel: 1, minerals: 3000);
        const int Tabs = (int)FeatureFlag.FeatureFlagShopTopbar;
        visit.Do(() => SettingsManager.Instance.settings.AFeatureMask = Tabs);
        visit.Do(() => SettingsManager.Instance.settings.BFeatureMask = Tabs);
        Open(visit, "shopButton", "shipsMenuButton", "shipsSubMenuBuyButton");
        visit.Game.ClickThrough("okButton");
        Assert.Equal(JabMended, visit.Player.Get<OvShip>().UpgradeShipDesignId);
    }

    [Fact]
    public void Whoever_goes_back_to_an_old_hull_reads_first_what_it_has_no_place_for()
    {
        const string Wreath = "Lv.6 Wreath";
        HomeVisit visit = new(shipLevel: 6, prepare: static player => player.Change<OvUser>(user => user.UnlockedShipDesigns =
            [.. player.See(static own => own.World.Tables.All<ShipDesign>().Where(static hull => hull.ShipDesignName == "Wreath"))]));
        Open(visit, "shopButton", "shipsMenuButton");
        for (int tries = 0; tries < 50 && visit.Game.TextOf("shipsSubMenuShipNameText") != Wreath; tries++)
            visit.Game.Click("shipsSubMenuNextShipButton");
        visit.Game.ClickThrough("shipsSubMenuBuyButton");
        string asked = visit.Game.TextOf("OptionPanel(Clone)/content");
        Assert.Equal(0, visit.Player.Get<OvShip>().UpgradeShipDesignId);
        visit.Game.ClickThrough("okButton");
        visit.Game.Skip(TimeSpan.FromHours(2));

        IGrouping<string, OvMainRoom>[] stored = [.. visit.Player.See(static own => own.Ship.OvMainRooms
            .Where(static room => room is { ServerRoomStatus: RoomStatus.Inventory, RoomType: not RoomType.Lift })
            .GroupBy(static room => room.RoomName).ToArray())];
        Assert.NotEmpty(stored);
        Assert.All(stored, rooms => Assert.Contains(rooms.Count() > 1 ? $"{rooms.Key} x{rooms.Count()}" : rooms.Key, asked));
    }

    [Theory]
    [InlineData(8000, true)]
    [InlineData(100, false)]
    public void A_room_is_upgraded_for_its_price_and_what_is_missing_is_offered_for_ridudiv(int minerals, bool isEnough)
    {
        HomeVisit visit = new(shipLevel: 3, minerals);
        RoomMainEntity shield = visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .First(room => room.Room!.RoomType == RoomType.Shield);
        ShowUpgrades(visit, shield);
        RoomDesign next = visit.Ask(() => visit.Game.Stage.Find<RoomShopMenuPanel>()!.currentUpgradeRoomDesign!);
        int price = next.MineralCost;
        // A shield restores points, no percentage.
        double gained = (next.ManufactureCapacity - shield.RoomDesign!.ManufactureCapacity) / 100.0;
        Assert.True(gained > 0);
        Assert.Equal($"+{gained:0.#}", visit.Ask(() => visit.Game.Stage.FindAll<AttributeMenuItem>()
            .Single(row => row.Record.Title == next.GetManCapacityTitleText()).Record.Change));
        visit.Game.ClickThrough("roomsSubMenuBuyButton");
        if (!isEnough)
        {
            Assert.Equal(RoomStatus.Normal, visit.Player.Get<OvMainRoom>(shield.Id).ServerRoomStatus);
            visit.Game.ClickThrough("okPurchaseButton");
        }
        Assert.Equal(RoomStatus.Upgrading, visit.Player.Get<OvMainRoom>(shield.Id).ServerRoomStatus);
        Assert.Equal(RoomStatus.Upgrading, shield.Room!.RoomStatus);
        Assert.Equal(isEnough ? minerals - price : 0, Stored(visit));
        Assert.Equal(Stored(visit), visit.Ask(() => My.Ship.TotalMinerals));
    }

    /// <summary>One stuns for seconds, one takes percent of somebody's health, and one sends them home.</summary>
    [Fact]
    public void A_jammer_is_compared_only_with_what_does_the_same()
    {
        const int Blocker = 29, CoatCheck = 2921, StaticCarpet = 2941;
        HomeVisit visit = new(shipLevel: 6);
        OvRoom jammer = new() { RoomDesignId = CoatCheck };
        visit.Do(() => RoomShopMenuPanel.Open(jammer));
        Assert.Equal([("Stun", "0s", "-3s"), ("Crew Damage(%)", "30", null)], new[] { Blocker, StaticCarpet }.Select(goal =>
        {
            visit.Do(() => visit.Game.Stage.Find<RoomShopMenuPanel>()!
                .SelectRoomItem(new(RoomManager.Instance.GetRoomDesignById(goal)!) { From = jammer }));
            visit.Game.Run(0.6f);
            StatLine line = visit.Game.Stage.FindAll<AttributeMenuItem>().Select(static row => row.Record)
                .First(static line => line.Title is "Stun" or "Crew Damage(%)");
            return (line.Title, line.Words, line.Change);
        }));
    }

    [Fact]
    public void The_shops_sign_counts_what_the_ship_may_still_buy_wherever_that_finds_a_place()
    {
        HomeVisit visit = new(shipLevel: 5);
        string before = visit.Game.TextOf("shopAvailablePurchasesText");
        visit.Do(static () =>
            My.Ship.PlacedRooms.First(static room => room.RoomType == RoomType.Reactor).RoomStatus = RoomStatus.Inventory);
        visit.Game.Run(0.5f);
        Assert.Equal(before, visit.Game.TextOf("shopAvailablePurchasesText"));
    }

    [Fact]
    public void The_offer_of_the_day_is_bought_from_a_pile_that_all_players_share()
    {
        HomeVisit visit = new(shipLevel: 5);
        Open(visit, "shopButton");
        // The game hears nothing of what others take.
        Player.AtHome(shipLevel: 5).Ask("/UserService/PurchaseCatalog2",
            ("argument", visit.Ask(static () => SettingsManager.Instance.liveOps.LimitedCatalogArgument)));
        Open(visit, "saleBuyButton", "okButton");
        visit.Game.Settle();
        // Of some there is one for each captain, and then the day is over for them.
        Assert.True(visit.Player.Get<OvUser>().LastCatalogPurchaseDate >= visit.Player.Now.Date);
        Assert.Equal($"{visit.Player.See(static own => new LocalServer.DailyOffers(own.World).Left)} left",
            visit.Game.TextOf("saleItemRemainingText"));
        Assert.False(visit.Ask(() => AlertController.IsAnyAlertOpen));
        Assert.Equal(visit.Player.Get<OvUser>().Credits, visit.Ask(() => My.Purse.Ridudiv));
        // Whether the offer is an item, a room or somebody.
        Assert.Equal(visit.Player.All<OvMainItem>().Sum(static item => item.Quantity) + visit.Player.All<OvMainRoom>().Count
            + visit.Player.All<OvMainCharacter>().Count,
            visit.Ask(() => My.Ship is var ship
                ? ship.Items.Sum(static item => item.Quantity) + ship.Rooms.Length + ship.Characters.Length : 0));
    }

    [Fact]
    public void Nobody_pays_another_price_for_the_offer_of_the_day_than_they_have_read()
    {
        HomeVisit visit = new(shipLevel: 5);
        Open(visit, "shopButton");
        Open(visit, "saleBuyButton");
        Assert.True(visit.Game.IsShown("OptionPanel(Clone)"));
        visit.Do(static () => SettingsManager.Instance.liveOps.LimitedCatalogCurrencyAmount += 1);
        visit.Game.Run(0.2f);
        Assert.False(visit.Game.IsShown("OptionPanel(Clone)"));
    }

    [Fact]
    public void An_open_shop_shows_the_offer_of_the_new_day()
    {
        HomeVisit visit = new(shipLevel: 5);
        Open(visit, "shopButton");
        DateTime end = visit.Ask(static () => SettingsManager.Instance.liveOps.LimitedCatalogExpiryDate);
        visit.Game.Skip(end - visit.Player.Now + TimeSpan.FromSeconds(1));
        visit.Game.Run(2);
        Assert.Equal(end.AddDays(1), visit.Ask(static () => SettingsManager.Instance.liveOps.LimitedCatalogExpiryDate));
        Assert.Contains("23h 59m", visit.Game.TextOf("saleItemExpiryTimerText"), StringComparison.Ordinal);
        Assert.True(visit.Game.Named("ugcButton").IsShown);
    }

    [Fact]
    public void What_others_buy_of_the_offer_of_the_day_leaves_the_open_shop_at_once()
    {
        HomeVisit visit = new(shipLevel: 5);
        visit.Do(static () => PusherManager.Instance.SetupPusher());
        Open(visit, "shopButton");
        visit.Game.Await(() => visit.Ask(static () => PusherManager.Instance.IsSubscribed(ChannelNames.Catalog)));
        string left = visit.Game.TextOf("saleItemRemainingText");
        Player.AtHome(shipLevel: 5)
            .Ask("/UserService/PurchaseCatalog2",
                ("argument", visit.Ask(static () => SettingsManager.Instance.liveOps!.LimitedCatalogArgument)));
        visit.Game.Await(() => visit.Game.TextOf("saleItemRemainingText") != left);
    }

    [Fact]
    public void Whoever_buys_looks_that_they_own_is_told_so_and_gets_them()
    {
        const int Sample = 3951, Velvet = 2;
        HomeVisit visit = new(shipLevel: 5, prepare: static player =>
        {
            WaitForOffer(player, $"item:{Sample}");
            player.Do(static own => own.Receive(new(CurrencyType.Skin, 1, Velvet), Rest.Comes));
        });
        visit.Do(static () => ShopMenuPanel.Open());
        visit.Game.Run(1);
        Assert.Equal("Velvet Sample", visit.Game.TextOf("saleItemNameText"));
        visit.Game.Click("saleBuyButton");
        visit.Game.Run(0.5f);
        Assert.Contains("You own these looks already.", visit.Game.TextOf("OptionPanel(Clone)/content"));
        visit.Game.Click("OptionPanel(Clone)/okButton");
        visit.Game.Settle();
        Assert.Contains(visit.Player.All<OvMainItem>(), static item => item is { ItemDesignId: Sample, Quantity: 1 });
    }

    [Fact]
    public void Whoever_comes_as_the_offer_of_the_day_has_a_best_place()
    {
        HomeVisit visit = new(shipLevel: 5, prepare: static player => WaitForOffer(player, "character:130"));
        visit.Do(static () => ShopMenuPanel.Open());
        visit.Game.Run(1);
        Open(visit, "saleBuyButton", "okButton");
        visit.Game.Settle();
        Assert.Contains("\nBest place for Second Violin: ", visit.Game.TextOf("AlertPanel(Clone)/message"));
    }

    [Fact]
    public void A_full_ship_is_told_so_before_anybody_is_bought()
    {
        HomeVisit visit = new(shipLevel: 5, prepare: static player =>
        {
            WaitForOffer(player, "character:130");
            player.Change<OvUser>(static user => user.TournamentRewardPoints = 100);
            player.Do(static own =>
            {
                while (!CrewPlaces.IsFull(own.Ship)) own.Receive(new(CurrencyType.Character, 1, 101), Rest.Comes);
            });
        });
        visit.Do(static () => ShopMenuPanel.Open());
        visit.Game.Run(1);
        visit.Game.Click("saleBuyButton");
        Agree("OptionPanel(Clone)/okButton");
        visit.Game.ShowPanel("TournamentRewardShopMenuPanel");
        visit.Game.Run(1);
        visit.Do(() => visit.Game.Stage.FindAll<TournamentRewardShopCell>()
            .First(static cell => cell.Record.RewardName == "Hrolg Evenhand").Object.GetAllBelow<Button>().First().Click!());
        Agree("purchaseButton");

        void Agree(string button)
        {
            visit.Game.Run(0.5f);
            visit.Game.Click(button);
            visit.Game.Run(0.5f);
            Assert.Equal("Please fire some crew before recruiting new ones.", visit.Game.TextOf("AlertPanel(Clone)/message"));
            visit.Do(AlertController.HideAlert);
            visit.Game.Run(0.5f);
        }
    }

    [Theory]
    [InlineData("CrewDrawShopMenuPanel", "drawCostText", CurrencyType.Character)]
    [InlineData("RoomShopMenuPanel", "countText", CurrencyType.Room)]
    public void What_comes_aboard_meanwhile_changes_prices_and_limits_in_the_open_shop(string shop, string text, CurrencyType kind)
    {
        HomeVisit visit = new(shipLevel: 5);
        visit.Game.ShowPanel(shop);
        string before = visit.Game.TextOf(text);
        visit.Player.Do(own => own.Receive(new(kind, 1)
        {
            resourceId = kind == CurrencyType.Character ? own.All<OvMainCharacter>()[0].CharacterDesignId
                : own.All<OvMainRoom>().Find(static room => room.RoomDesign!.CategoryType == CategoryType.Weapon)!.RoomDesignId,
        }, Rest.Comes));
        visit.Do(static () => ChangeManager.Instance.Doubt());
        visit.Game.Run(10);
        Assert.NotEqual(before, visit.Game.TextOf(text));
    }

    [Fact]
    public void A_pile_that_is_sold_out_tells_when_it_is_filled_up_and_the_open_shop_shows_it()
    {
        HomeVisit visit = new(shipLevel: 3,
            prepare: static player => player.Clock.Move(player.Now.Date.AddDays(1).AddHours(10.5) - player.Now));
        visit.Do(static () => ShopMenuPanel.Open());
        visit.Game.Run(1);
        visit.Do(static () => SettingsManager.Instance.liveOps.LimitedCatalogQuantity = 0);
        visit.Game.Run(1);
        Assert.False(visit.Game.IsShown("saleBuyButton"));
        Assert.Contains("Restocks in:", visit.Game.TextOf("saleItemRestockTimerText"));
        visit.Game.Skip(TimeSpan.FromMinutes(31));
        visit.Game.Settle(1);
        Assert.Equal("10 left", visit.Game.TextOf("saleItemRemainingText"));
        Assert.True(visit.Game.IsShown("saleBuyButton"));
    }

    [Fact]
    public void At_midnight_the_open_shop_has_the_next_day_s_offer()
    {
        HomeVisit visit = new(shipLevel: 3,
            prepare: static player => player.Clock.Move(player.Now.Date.AddDays(1).AddSeconds(-30) - player.Now));
        visit.Do(static () => ShopMenuPanel.Open());
        visit.Game.Run(1);
        string today = visit.Game.TextOf("saleItemNameText");
        visit.Game.Run(35);
        Assert.True(visit.Game.IsShown("salePanel"));
        Assert.NotEqual(today, visit.Game.TextOf("saleItemNameText"));
    }

    [Theory]
    [InlineData("ShopMenuPanel", "saleBuyButton", "okButton")]
    [InlineData("CargoShipPanel", "Cargo1/buyButton")]
    public void Nobody_buys_what_they_lack_for_an_offer_that_has_ended_meanwhile(string shop, params string[] buttons)
    {
        // That day both ask for gas.
        HomeVisit visit = new(shipLevel: 6, prepare: static player => WaitForOffer(player, "room:25"));
        visit.Do(static () => My.Ship.TotalGas = 0);
        visit.Game.ShowPanel(shop);
        visit.Game.ClickThrough(buttons);
        Assert.StartsWith("Acquire ", visit.Game.TextOf("OptionPanel(Clone)/content"));
        int before = visit.Player.Get<OvUser>().Credits;
        visit.Game.Skip(visit.Player.Now.Date.AddDays(1) - visit.Player.Now);
        visit.Game.Run(2);
        if (visit.Game.IsShown("okPurchaseButton")) visit.Game.ClickThrough("okPurchaseButton");
        Assert.Equal((before, false), (visit.Player.Get<OvUser>().Credits, visit.Game.IsShown("OptionPanel(Clone)")));
    }

    [Theory]
    [InlineData(4, "A ship of level 6 can become the Wreath. Yours has level 4: keep the plans.")]
    [InlineData(7, "A ship of level 6 can become the Wreath. Yours has level 7, but somebody else will want the plans.")]
    [InlineData(6, null)]
    public void Plans_of_a_hull_tell_which_ships_they_are_for(int shipLevel, string? told)
    {
        const int Plans = 3921;
        HomeVisit visit = new(shipLevel);
        visit.Do(static () => ShipShopMenuPanel.Open(ItemManager.Instance.GetItemDesignByID(Plans)));
        visit.Game.Run(1);
        Assert.Equal((told != null, told ?? "Lv.6 Wreath"), (visit.Game.IsShown("shipsSubMenuUnavailableText"),
            visit.Game.TextOf(told == null ? "shipsSubMenuShipNameText" : "shipsSubMenuUnavailableText")));
    }

    [Fact]
    public void What_is_chosen_in_the_shop_over_the_galaxy_map_leads_home_first()
    {
        Player player = Player.AtHome(shipLevel: 4);
        HomeVisit visit = new(player, player.OpenMap());
        OpenShop();
        visit.Game.ClickThrough("paintButton");
        visit.Game.Run(2);
        Assert.False(IsOnMap());
        Assert.NotNull(visit.Game.Stage.Find<ShipColorPickerPanel>());

        visit.Game.GoToMap();
        OpenShop();
        visit.Game.ClickThrough("defenceMenuButton");
        visit.Game.ClickThrough(visit.Ask(() => visit.Game.Stage.FindAll<ShopRoomCell>().First(static entry =>
            entry.Record is { IsReached: true, Offer: { } limit } room
            && My.Ship.GetTotalRoomsWithRootRoomDesignId(room.Design.RoomDesignId) < limit.TotalQuantity)).Object.Name,
            "roomsSubMenuBuyButton");
        visit.Game.Run(2);
        Assert.Equal((false, true), (IsOnMap(), visit.Ask(static () => MainSceneUIManager.Instance!.mouseAttached)));

        bool IsOnMap() => visit.Ask(static () => GalaxyTransitionController.Instance!.IsGalaxyMapVisible);

        void OpenShop()
        {
            Assert.True(IsOnMap());
            visit.Do(static () => ShopMenuPanel.Open());
            visit.Game.Run(1);
        }
    }

    [Fact]
    public void When_all_builders_are_busy_the_player_can_pay_to_finish_the_room_that_is_nearest_to_its_end()
    {
        HomeVisit visit = new(shipLevel: 3, minerals: 500_000);
        RoomMainEntity[] rooms = visit.Ask(() => visit.Home.playerShipEntity!.roomEntities.OfType<RoomMainEntity>()
            .Where(room =>
                room.RoomDesign!.UpgradedRoomDesigns.Exists(next => next is { MinShipLevel: <= 3, ConstructionTime: > 600, GasCost: 0 }))
            .Take(3).ToArray());
        foreach (RoomMainEntity room in rooms)
        {
            ShowUpgrades(visit, room);
            visit.Game.ClickThrough("roomsSubMenuBuyButton");
        }
        Assert.Equal(RoomStatus.Normal, rooms[2].Room!.RoomStatus);
        int ridudiv = visit.Player.Get<OvUser>().Credits;
        visit.Game.ClickThrough("okButton");
        Assert.Equal([RoomStatus.Upgrading, RoomStatus.Upgrading],
            visit.Player.All<OvMainRoom>().Select(room => room.ServerRoomStatus).Where(status => status != RoomStatus.Normal));
        Assert.Equal(RoomStatus.Upgrading, rooms[2].Room!.RoomStatus);
        Assert.True(visit.Player.Get<OvUser>().Credits < ridudiv);
        Assert.Equal(visit.Player.Get<OvUser>().Credits, visit.Ask(() => My.Purse.Ridudiv));
    }

    /// <summary>As the room's own menu does.</summary>
    private static void ShowUpgrades(HomeVisit visit, RoomMainEntity room)
    {
        visit.Do(() =>
        {
            MainSceneUIManager.Instance!.selectedRoom = room;
            RoomShopMenuPanel.Open(room.Room!);
        });
        visit.Game.Run(0.6f);
    }

    /// <summary>The offers of the day come in turn.</summary>
    private static void WaitForOffer(Player player, string goods)
    {
        Assert.Contains(player.See(static own => own.World.Tables.All<LocalServer.LimitedOffer>()), offer => offer.Goods == goods);
        while (player.See(static own => new LocalServer.DailyOffers(own.World).Limited.Goods) != goods)
            player.Clock.Move(TimeSpan.FromDays(1));
    }

    private static int Stored(HomeVisit visit) => visit.Player.All<OvMainItem>().First(item => item.ItemDesignId == Minerals).Quantity;

    private static void Open(HomeVisit visit, params string[] buttons) => Array.ForEach(buttons, button => visit.Game.ClickThrough(button));
}
