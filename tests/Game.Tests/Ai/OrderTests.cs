using Orvane.Game.Ai;
using Orvane.Game.Ai.Editor;
using Orvane.Game.Ai.Owners;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Rooms;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;

namespace Orvane.Game.Tests.Ai;

/// <summary>Orders that the player writes stand on the server as in the game.</summary>
public sealed class OrderTests(SharedGame shared) : IClassFixture<SharedGame>
{
    private const int Always = 1, EnemyIsWeak = 19, FullPower = 1, AnyRoom = 11, AnyWeapon = 12, Reactor = 15;

    private HomeVisit Visit => field ??= new(shipLevel: 3, prepare: static player =>
    {
        foreach (OvMainRoom room in player.All<OvMainRoom>())
        {
            room.RoomActions.Clear();
            player.Save(room);
        }
    });

    [Fact]
    public void Nothing_is_proposed_for_a_new_order_and_a_given_one_is_ready_after_a_look()
    {
        RoomEntity gun = Guns[0];
        Open(gun);
        Visit.Game.ClickThrough("newCommandButton");
        Assert.False(Can("confirmButton"));
        Assert.False(Can("actionTab"));
        Visit.Game.ClickThrough("AiEditMenuPanel(Clone)/backButton");
        Write(When(Always), Then(AnyRoom));
        Assert.Equal([(Always, AnyRoom)], Followed(gun));
        Assert.Contains("set power", Visit.Game.TextOf("warningText"), StringComparison.Ordinal);

        Visit.Do(() => Visit.Game.Stage.FindAll<AIMenuPanel>()[0].AIConditionSelectionClicked(0));
        Visit.Game.Run(1);
        Assert.False(Can("readyTab"));
        Visit.Game.ClickThrough("actionTab");
        Assert.True(Can("readyTab"));

        bool Can(string button) => Visit.Game.Named(button).Get<Button>()!.IsUsable;
    }

    [Fact]
    public void Orders_that_lead_to_nothing_are_told()
    {
        const int KeepPower = 8, Teleporter = 23, KeepTarget = 30, FirstKind = 61, Cheapest = 67, TargetIsBroken = 114;
        (string Warning, RoomType Room, (int Condition, int Action)[] Orders)[] cases =
        [
            ("Order 2 does nothing here", RoomType.Engine, [(Always, FullPower), (Always, AnyRoom)]),
            ("WARNING: set item, set power order is missing", RoomType.Missile, [(Always, AnyRoom)]),
            ("WARNING: set item order is missing", RoomType.Missile, [(Always, KeepPower), (Always, KeepTarget)]),
            ("It may find no target", RoomType.Laser, [(Always, FullPower), (TargetIsBroken, AnyWeapon), (Always, KeepTarget)]),
            ("", RoomType.Laser, [(Always, FullPower), (TargetIsBroken, AnyWeapon), (Always, KeepTarget), (Always, AnyRoom)]),
            ("Order 3 is hardly ever reached", RoomType.Laser, [(Always, FullPower), (Always, AnyRoom), (Always, Reactor)]),
            ("", RoomType.Laser, [(Always, FullPower), (Always, Reactor), (Always, AnyRoom)]),
            ("", RoomType.Laser, [(Always, FullPower), (Always, Teleporter), (EnemyIsWeak, AnyWeapon), (Always, AnyRoom)]),
            ("", RoomType.Laser, [(Always, FullPower), (Always, KeepTarget), (EnemyIsWeak, AnyWeapon), (Always, AnyRoom)]),
            ("Order 3 is hardly ever reached", RoomType.Laser,
                [(Always, FullPower), (Always, AnyWeapon), (EnemyIsWeak, Reactor), (Always, AnyRoom)]),
            ("Order 2 is hardly ever reached", RoomType.Engine, [(Always, KeepPower), (Always, FullPower)]),
            ("Order 4 is hardly ever reached", RoomType.Missile,
                [(Always, FullPower), (Always, AnyRoom), (Always, Cheapest), (Always, FirstKind)]),
            ("", RoomType.Missile, [(Always, FullPower), (Always, AnyRoom), (Always, FirstKind), (Always, Cheapest)]),
        ];
        Assert.All(cases, known =>
        {
            RoomEntity follower = Visit.Home.playerShipEntity!.roomEntities.First(room => room.RoomDesign?.RoomType == known.Room);
            Visit.Do(() => follower.Room!.RoomActions = [.. known.Orders.Select(static (order, place) => new OvRoomAction
            {
                RoomActionIndex = place, ConditionTypeId = order.Condition, ActionTypeId = order.Action,
            })]);
            Open(follower);
            Assert.StartsWith(known.Warning, Visit.Ask(() => Visit.Game.Stage.Find<AIMenuPanel>()!.warningText.Value));
            Assert.Equal(known.Warning != "", Visit.Game.IsShown("warningText"));
            Visit.Do(static () => MenuPanelController.CloseAllMenuPanels());
            Visit.Game.Run(1);
        });
    }

    /// <summary>At an engine there may be no place for them, and no way leads to the enemy.</summary>
    [Fact]
    public void What_somebody_at_work_never_comes_to_is_called_idle_but_not_what_they_do_without_a_place()
    {
        const int Home = 41, Engine = 45, MedBay = 51, IsHurt = 74;
        HomeVisit visit = shared.ComeHome();
        CharacterEntity member = visit.Home.playerShipEntity!.characterEntities[0];
        Assert.StartsWith("Order 2 is hardly ever reached", Tell((Always, Home), (Always, Engine)));
        Assert.StartsWith("Order 2 is hardly ever reached", Tell((Always, Home), (IsHurt, MedBay)));
        Assert.StartsWith("Order 2 is hardly ever reached", Tell((Always, Engine), (IsHurt, MedBay)));
        Assert.Equal("", Tell((Always, Engine), (Always, MedBay)));
        Assert.Equal("", Tell((Always, AnyRoom), (IsHurt, MedBay)));

        string Tell(params (int Condition, int Action)[] orders)
        {
            visit.Do(() =>
            {
                MenuPanelController.CloseAllMenuPanels();
                member.Character!.CharacterActions = [.. orders.Select(static (order, place) => new OvCharacterAction
                {
                    CharacterActionIndex = place, ConditionTypeId = order.Condition, ActionTypeId = order.Action,
                })];
            });
            visit.Game.Run(1);
            visit.Do(() => AIMenuPanel.Open(member));
            visit.Game.Run(1);
            return visit.Ask(() => visit.Game.Stage.Find<AIMenuPanel>()!.warningText.Value);
        }
    }

    [Theory]
    [InlineData("backButton")]
    [InlineData("closeButton")]
    public void An_order_that_was_written_but_not_given_is_not_dropped_unasked(string way)
    {
        RoomEntity gun = Guns[0];
        string leave = $"AiEditMenuPanel(Clone)/{way}";
        Open(gun);
        Visit.Game.ClickThrough("newCommandButton");
        Accept(When(Always));
        Visit.Game.ClickThrough(Then(AnyRoom), leave, "noButton");
        Accept(Then(AnyRoom));
        Visit.Game.ClickThrough(leave, "noButton", "sendButton");
        Assert.Equal([(Always, AnyRoom)], Followed(gun));
        Assert.False(Visit.Ask(static () => AlertController.IsAnyAlertOpen));
        // One that was given is only asked about once it is another.
        Visit.Do(() => AiEditMenuPanel.Open(new AiEdit(AiOwner.Of(gun)!, 0, CurrentAIEditStep.Action)));
        Visit.Game.Run(0.6f);
        Visit.Game.ClickThrough(Then(AnyWeapon), leave, "noButton", Then(AnyRoom), leave);
        Assert.False(Visit.Game.IsShown("AiEditMenuPanel(Clone)"));
    }

    [Fact]
    public void A_click_on_the_member_whose_orders_they_are_tells_who_that_is()
    {
        HomeVisit visit = shared.ComeHome();
        visit.Do(() => AIMenuPanel.Open(visit.Home.playerShipEntity!.characterEntities[0]));
        visit.Game.Run(1);
        visit.Game.ClickThrough("infoArea/Container");
        Assert.True(visit.Game.IsShown("CharacterInfoPopupPanel(Clone)"));
    }

    [Fact]
    public void Orders_are_written_changed_moved_copied_and_crossed_out()
    {
        RoomEntity gun = Guns[0];
        RoomEntity other = Guns.First(room => room != gun && room.RoomDesign!.RoomType == gun.RoomDesign!.RoomType);
        Open(gun);
        Write(When(Always), Then(FullPower));
        Write(When(Always), Then(AnyWeapon));
        Write("Enemy Ship HP", When(EnemyIsWeak), Then(Reactor));
        Assert.Equal([(Always, FullPower), (Always, 12), (19, 15)], Followed(gun));
        Assert.StartsWith("Order 3 is hardly ever reached", Visit.Game.TextOf("warningText"));

        Visit.Game.Drag(Handle(2), new(0, -2 * 25 * 2), isCanceled: true);
        Visit.Game.Run(0.5f);
        Assert.Equal([(Always, FullPower), (Always, 12), (19, 15)], Followed(gun));
        // The last one goes to the top.
        Visit.Game.Drag(Handle(2), new(0, -2 * 25 * 2));
        Visit.Game.Run(0.5f);
        Assert.Equal([(19, 15), (Always, FullPower), (Always, 12)], Followed(gun));
        Assert.DoesNotContain("hardly ever reached", Visit.Game.TextOf("warningText"), StringComparison.Ordinal);
        Assert.Equal(["1", "2", "3"], Visit.Ask(() => Visit.Game.Stage.FindAll<AIMenuSelection>()
            .OrderByDescending(static row => row.Object.Box.WorldPosition.Y).Select(static row => row.conditionText.Value[..1]).ToArray()));
        Visit.Game.ClickThrough("copyButton");
        Assert.False(Visit.Game.IsShown("pasteButton"));
        Visit.Do(() => MenuPanelController.CloseAllMenuPanels());
        Visit.Game.Run(1);
        Open(other);
        Write(When(Always), Then(FullPower));
        Visit.Game.ClickThrough("pasteButton");
        Assert.Single(Followed(other));
        Visit.Game.ClickThrough("okButton");
        Assert.Equal(Followed(gun), Followed(other));
        Assert.StartsWith("1. Enemy Ship HP", Visit.Game.TextOf("conditionText"));
        Assert.Equal("Pasted", Visit.Game.TextOf("pasteText"));
        // The second half of a double click isn't meant for the order that has moved up.
        Visit.Game.Click("deleteButton");
        Visit.Game.Run(0.1f);
        Visit.Game.ClickThrough("deleteButton");
        Assert.Equal([(Always, FullPower), (Always, 12)], Followed(other));
        Visit.Game.ClickThrough("deleteAllButton", "okButton");
        Assert.Empty(Followed(other));
        Assert.Equal(3, Followed(gun).Length);
        Assert.DoesNotContain(Visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Theory]
    [InlineData(1, "You may upgrade your Command Center")]
    [InlineData(5, "can't remember more orders.")]
    public void Whoever_can_write_no_more_orders_is_advised_to_upgrade_only_what_has_a_next_level(int level, string told)
    {
        RoomEntity gun = Guns[0];
        Visit.Do(() =>
        {
            RoomDesign center = RoomManager.Instance.roomDesignList
                .Find(design => design.RoomType == RoomType.Command && design.Level == level)!;
            My.Ship.Rooms.First(static room => room.RoomType == RoomType.Command).RoomDesignId = center.RoomDesignId;
            gun.Room!.RoomActions = [.. Enumerable.Range(0, center.Capacity).Select(static place => new OvRoomAction
            {
                RoomActionIndex = place, ConditionTypeId = Always, ActionTypeId = AnyRoom,
            })];
        });
        Open(gun);
        Visit.Game.ClickThrough("newCommandButton");
        Assert.Contains(told, Visit.Game.TextOf("AlertPanel(Clone)/message"), StringComparison.Ordinal);
    }

    [Fact]
    public void An_order_that_a_skip_leads_to_is_not_called_idle()
    {
        const int Skip = 33;
        RoomEntity gun = Guns[0];
        GiveOrders(gun, 4, static i => ((int[])[FullPower, Skip, AnyWeapon, Reactor])[i]);
        gun.Room!.RoomActions[1].ConditionTypeId = EnemyIsWeak;
        gun.Room.RoomActions[3].ConditionTypeId = EnemyIsWeak;
        Open(gun);
        // The skip leads past the "Always" to the last one.
        Assert.DoesNotContain("hardly ever reached", Visit.Game.TextOf("warningText"), StringComparison.Ordinal);
    }

    [Fact]
    public void While_the_answer_comes_in_no_order_stands_twice_or_elsewhere()
    {
        RoomEntity gun = Guns[0];
        List<string> seen = [];
        Open(gun);
        Write(When(Always), Then(FullPower));
        Write("Enemy Ship HP", When(EnemyIsWeak), Then(Reactor));
        Draft(When(Always), Then(AnyWeapon));
        Visit.Game.Click("sendButton");
        Watch();
        Visit.Game.Drag(Handle(2), new(0, -2 * 25 * 2));
        Watch();
        Assert.Equal(["1 15", "1 15 12", "12 1 15"], seen);

        void Watch()
        {
            for (int i = 0; i < 30; i++)
            {
                string now = string.Join(' ', gun.Room!.RoomActions.Select(static order => order.ActionTypeId));
                if (seen.LastOrDefault() != now) seen.Add(now);
                Visit.Game.Run(1 / 60f);
            }
        }
    }

    [Fact]
    public void Whoever_has_turned_to_others_can_copy_and_paste_again()
    {
        const int StayHere = 42;
        Visit.Do(() => AIMenuPanel.OpenFirst(Visit.Home.playerShipEntity!, AIEntityType.Character));
        Visit.Game.Run(0.6f);
        foreach (string step in new[] { "copyButton", "nextEntity", "copyButton", "previousEntity", "pasteButton", "okButton" })
        {
            if (step == "copyButton") Write(When(Always), Then(StayHere));
            Visit.Game.ClickThrough(step);
        }
        Assert.Equal("Pasted", Visit.Game.TextOf("pasteText"));
        Visit.Game.ClickThrough("nextEntity", "previousEntity");
        Assert.Equal(("Copy Orders", "Paste Orders"), (Visit.Game.TextOf("copyText"), Visit.Game.TextOf("pasteText")));
        // Whoever has left the ship takes their orders along.
        Visit.Do(static () => My.Ship.RemoveCharacterToShip(AIManager.Instance.CopiedOvCharacter!.CharacterId));
        Visit.Game.ClickThrough("pasteButton", "okButton");
        Assert.False(Visit.Game.IsShown("pasteButton"));
        Visit.Game.ClickThrough("nextEntity", "nextEntity");
        Assert.False(Visit.Game.IsShown("pasteButton"));
    }

    [Fact]
    public void What_a_condition_can_be_about_stays_in_view_as_it_opens()
    {
        HomeVisit visit = shared.ComeHome();
        visit.Do(() => AIMenuPanel.Open(visit.Home.playerShipEntity!.characterEntities[0]));
        visit.Game.Run(1);
        visit.Game.ClickThrough("newCommandButton");
        visit.Game.Run(0.5f);
        AiEditMenuPanel editor = visit.Game.Stage.Find<AiEditMenuPanel>()!;
        // Already in the first frame, or another part of the strip would flash up.
        visit.Do(() =>
        {
            visit.Game.Named("Your Ship HP").Get<AIEditButtonBase>()!.Pressed!();
            float before = editor.leftContainer.Box.Size.X;
            Assert.InRange(editor.aiSelectionsPanel.Scroll.X, before - editor.selectedContainer.Box.Size.X, before);
        });
    }

    [Fact]
    public void What_an_order_does_so_far_is_in_view_when_it_is_changed()
    {
        const int EnemyGate = 40;
        HomeVisit visit = shared.ComeHome();
        CharacterEntity member = visit.Home.playerShipEntity!.characterEntities[0];
        visit.Do(() =>
        {
            member.Character!.CharacterActions = [new() { ConditionTypeId = Always, ActionTypeId = EnemyGate }];
            AiEditMenuPanel.Open(new AiEdit(AiOwner.Of(member)!, 0, CurrentAIEditStep.Action));
        });
        visit.Game.Run(0.5f);
        ScrollArea strip = visit.Game.Stage.Find<AiEditMenuPanel>()!.aiSelectionsPanel;
        float place = strip.Box.FromScreen(Vector2.Transform(default, visit.Game.Named(Then(EnemyGate)).Box.ToScreen)).X;
        Assert.InRange(place, strip.Box.Rect.X, strip.Box.Rect.X + strip.Box.Size.X);
        Assert.True(strip.Scroll.X > 0);
    }

    [Fact]
    public void An_order_stays_in_the_hand_while_the_wheel_turns()
    {
        const int Orders = 30;
        RoomEntity gun = Guns[0];
        GiveOrders(gun, Orders, static _ => AnyRoom);
        Open(gun);
        Pointer pointer = Visit.Game.Stage.Pointer;
        Visit.Game.Click(Handle(0));
        Vector2 place = pointer.Pixel;
        pointer.Set(place, isDown: true);
        Visit.Game.Run(1 / 60f);
        place.X += 100;
        for (int i = 0; i < 20; i++)
        {
            pointer.Set(place, isDown: true, wheelTurn: -5);
            Visit.Game.Run(1 / 60f);
        }
        pointer.Set(place, isDown: false);
        Visit.Game.Run(0.6f);
        int at = Visit.Player.Get<OvMainRoom>(gun.Id).RoomActions.FindIndex(static order => order.RoomActionId == 900);
        Assert.InRange(at, Orders / 2, Orders - 1);
        Assert.Empty(Visit.Game.Stage.FindAll<AIMenuPanel>()[0].dragLayer.Children);
    }

    [Fact]
    public void An_order_is_dragged_by_its_words_too_but_not_by_a_hand_that_slips()
    {
        RoomEntity gun = Guns[0];
        GiveOrders(gun, 3, static i => 11 + i);
        Open(gun);
        Assert.Equal("11 12 13", Drag(new(0, 20), new(0, 15)));
        Assert.Equal("11 13 12", Drag(default, new(0, 50)));
        Drag(default, new(15, 0));
        Assert.True(Visit.Game.IsShown("AiEditMenuPanel(Clone)"));

        // From the middle of the second one's words, in pixels.
        string Drag(Vector2 from, Vector2 by)
        {
            from += Visit.Game.PixelOf(Visit.Game.Stage.FindAll<AIMenuSelection>()[1].conditionText.Object);
            foreach ((Vector2 place, bool isDown) in new[] { (from, true), (from + by, true), (from + by, false) })
            {
                Visit.Game.Stage.Pointer.Set(place, isDown);
                Visit.Game.Run(0.1f);
            }
            Visit.Game.Run(1);
            return string.Join(' ', Followed(gun).Select(static line => line.Action));
        }
    }

    [Fact]
    public void The_old_list_shows_four_orders_at_a_time_and_moves_them_too()
    {
        RoomEntity gun = Guns[0];
        Visit.Do(static () =>
            FeatureManager.ApplyEngineRemoteSettings(new Dictionary<string, string> { ["EnableScrollViewAI"] = "false" }));
        GiveOrders(gun, 5, static i => 11 + i);
        Open(gun);
        Visit.Game.Drag(Handle(0), new(0, 2 * 40 * 2), isCanceled: true);
        Visit.Game.Drag(Handle(0), new(0, 2 * 40 * 2));
        Visit.Game.Run(0.6f);
        Assert.Equal([12, 13, 11, 14, 15], Followed(gun).Select(static line => line.Action));
        Assert.False(Visit.Game.IsShown("scrollUpButton"));
        Visit.Game.ClickThrough("scrollDownButton");
        Assert.False(Visit.Game.IsShown("scrollDownButton"));
        Visit.Game.Drag(Handle(4), new(0, -2 * 40 * 3));
        Visit.Game.Run(0.6f);
        Assert.Equal([12, 15, 13, 11, 14], Followed(gun).Select(static line => line.Action));
        Assert.DoesNotContain(Visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_book_gives_its_orders_as_far_as_they_can_be_remembered_and_goes_on_to_others()
    {
        const int PatientGunner = 3802;
        RoomEntity gun = Guns.First(static room => room.RoomDesign!.RoomType == RoomType.Laser);
        OvMainItem book = Visit.Player.Save(new OvMainItem { ItemDesignId = PatientGunner, Quantity = 1, ShipId = gun.Room!.ShipId });
        Visit.Do(() => My.Ship.AddItemToShip(book));
        Open(gun);
        Visit.Game.ClickThrough("bookButton", "The Patient Gunner", "applyButton");
        Assert.Equal([(Always, FullPower), (58, 29), (57, 29), (54, 29), (Always, AnyRoom)], Followed(gun));
        Assert.Equal("Pasted", Visit.Game.TextOf("pasteText"));
        Assert.Equal(1, Visit.Player.Get<OvMainItem>(book.ItemId).Quantity);
        // Copied from there, it does for rooms of other kinds, too.
        RoomEntity rockets = Guns.First(static room => room.RoomDesign!.RoomType != RoomType.Laser);
        Visit.Do(MenuPanelController.CloseAllMenuPanels);
        Visit.Game.Run(1);
        Open(rockets);
        Visit.Game.ClickThrough("pasteButton");
        Assert.Equal(Followed(gun), Followed(rockets));
        Assert.DoesNotContain(Visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_book_says_what_it_loads_also_before_anybody_follows_it()
    {
        HomeVisit visit = shared.ComeHome();
        const int LoadAimWave = 3807;
        visit.Do(static () =>
            AlertController.ShowAIItemPanel(new OvItem { ItemDesignId = LoadAimWave, Quantity = 1 }, null, null));
        visit.Game.Run(1);
        Assert.Contains("Load the Dearest",
            visit.Game.Stage.FindAll<AIContentSelection>().Select(static line => line.actionText.Value));
    }

    [Fact]
    public void A_book_says_how_many_of_its_orders_are_remembered_and_gives_as_many()
    {
        const int BedRest = 3797, OwnWeapon = 47;
        HomeVisit visit = new(shipLevel: 2);
        OvMainCharacter patient = visit.Player.All<OvMainCharacter>()[0];
        OvMainItem book = visit.Player.Save(new OvMainItem { ItemDesignId = BedRest, Quantity = 1, ShipId = patient.ShipId });
        visit.Do(() =>
        {
            My.Ship.AddItemToShip(book);
            AIMenuPanel.Open(visit.Home.playerShipEntity!.characterEntities.First(member => member.Id == patient.CharacterId));
        });
        visit.Game.Run(0.6f);
        visit.Game.ClickThrough("bookButton", "Bed Rest");
        // The book stays open without the menu.
        visit.Do(MenuPanelController.CloseAllMenuPanels);
        visit.Game.Run(1);
        int most = visit.Ask(static () => My.Ship.MaximumAICommands);
        Assert.Equal($"Your Command Center remembers the first {most} orders of these 5.", visit.Game.TextOf("limitText"));
        visit.Game.ClickThrough("applyButton", "okButton");
        List<OvCharacterAction> followed = visit.Player.Get<OvMainCharacter>(patient.CharacterId).CharacterActions;
        Assert.Equal((most, OwnWeapon), (followed.Count, followed[^1].ActionTypeId));
        Assert.DoesNotContain(visit.Game.Log, line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_ship_that_nobody_steers_wins_by_the_orders_that_were_written_for_its_guns()
    {
        Assert.NotEqual(OutcomeType.AttackerWon, Fight());
        foreach (RoomEntity gun in Guns)
        {
            Open(gun);
            Write(When(Always), Then(FullPower));
            Write(When(Always), Then(AnyRoom));
            Visit.Do(() => MenuPanelController.CloseAllMenuPanels());
            Visit.Game.Run(1);
        }
        Assert.Equal(OutcomeType.AttackerWon, Fight());
    }

    /// <summary>The player's ship as the server sends it into a battle, against a beginner's.</summary>
    private OutcomeType Fight()
    {
        Visit.Do(() => BattleManager.Instance.CreateBattle(null, 0, isTournamentMatch: false));
        Visit.Game.Settle();
        OvBattle own = Visit.Ask(static () => BattleManager.Instance.currentBattle!);
        DesignTables tables = DesignTables.Shipped;
        Fights fights = new(tables);
        ReadyShip beginner = tables.All<ReadyShip>().First(static ship => ship.ShipUse == "Opponent");
        OvBattle battle = fights.Between(beginner, beginner, 7);
        battle.AttackingShipXml = own.AttackingShipXml;
        battle.AttackingShipId = own.AttackingShipId;
        battle.AttackingUserId = own.AttackingUserId;
        BattleFrameController frames = fights.Begin(battle);
        while (frames.battleRunning) frames.RunTo(frames.currentFrame + 40);
        return frames.Outcome;
    }

    private RoomEntity[] Guns =>
        [.. Visit.Home.playerShipEntity!.roomEntities.Where(static room =>
            room.RoomDesign?.RoomType is RoomType.Missile or RoomType.Laser)];

    private void Open(RoomEntity room)
    {
        Visit.Do(() => AIMenuPanel.Open(room));
        Visit.Game.Run(0.6f);
    }

    private static string When(int condition) => AIEditSelectionButton.NameOfCondition(condition);
    private static string Then(int action) => AIEditSelectionButton.NameOfAction(action);

    /// <summary>The first words lead to the condition, the last ones are the action.</summary>
    private void Write(params string[] words)
    {
        Draft(words);
        Visit.Game.ClickThrough("sendButton");
    }

    private void Draft(params string[] words)
    {
        Visit.Game.ClickThrough(["newCommandButton", .. words[..^2]]);
        Accept(words[^2]);
        Accept(words[^1]);
    }

    /// <summary>The press that finds it chosen accepts it.</summary>
    private void Accept(string choice)
    {
        Visit.Game.ClickThrough(choice);
        if (Visit.Game.IsShown(choice)) Visit.Game.ClickThrough(choice);
        Assert.False(Visit.Game.IsShown(choice));
    }

    private void GiveOrders(RoomEntity room, int count, Func<int, int> action)
    {
        Visit.Player.Change<OvMainRoom>(stored =>
        {
            for (int i = 0; i < count; i++)
                stored.RoomActions.Add(new()
                    { RoomActionId = 900 + i, RoomId = room.Id, RoomActionIndex = i, ConditionTypeId = Always, ActionTypeId = action(i) });
        }, room.Id);
        Visit.Do(() => RoomManager.Instance.DownloadRoomActions(null, room.Room!.ShipId));
        Visit.Game.Settle();
    }

    private string Handle(int row)
    {
        string name = $"handle{row}";
        Visit.Game.Stage.FindAll<AIMenuSelection>()[row].moveButton.Name = name;
        return name;
    }

    /// <summary>Conditions and actions in their order, which is the same on both sides.</summary>
    private (int Condition, int Action)[] Followed(RoomEntity room)
    {
        List<OvRoomAction> stored = Visit.Player.Get<OvMainRoom>(room.Id).RoomActions;
        Assert.Equal(stored.Select(static line => (line.RoomActionId, line.RoomActionIndex, line.ConditionTypeId, line.ActionTypeId)),
            room.Room!.RoomActions.Select(static line =>
                (line.RoomActionId, line.RoomActionIndex, line.ConditionTypeId, line.ActionTypeId)));
        Assert.Equal(Enumerable.Range(0, stored.Count), stored.Select(static line => line.RoomActionIndex));
        return [.. stored.Select(static line => (line.ConditionTypeId, line.ActionTypeId))];
    }
}
