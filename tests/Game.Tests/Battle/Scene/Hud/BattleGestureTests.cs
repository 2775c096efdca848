using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Ship;

namespace Orvane.Game.Tests.Battle.Scene.Hud;

/// <summary>What the pointer and the keys do in a fight, as a player does it: one gesture is one command.</summary>
public sealed class BattleGestureTests
{
    /// <summary>In pixels: still in the room, and not on somebody who stands in its middle.</summary>
    private const float BesideMiddle = 35;

    private readonly Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
    private readonly BattleSceneController scene;
    private readonly BattleSceneUIManager display;

    public BattleGestureTests()
    {
        game.GoToBattle();
        game.RunUntilFight();
        scene = game.Stage.Find<BattleSceneController>()!;
        display = game.Stage.Find<BattleSceneUIManager>()!;
        // The ship gives its weapons power first. While a storm holds them up, it can't be changed.
        for (int i = 0; i < 100 && !Weapons.All(static control => control.Room is { AssignedPower: > 0, PauseCount: < 1 }); i++)
            game.Run(0.05f);
        // What is done here is seen on a battle that stands still.
        scene.Frames!.replayPause = true;
    }

    private IEnumerable<WeaponUI> Weapons =>
        display.Object.GetAllBelow<WeaponUI>().Where(static control => control.Room?.RoomDesign!.HasFlag(RoomFlags.RequireTarget) == true);

    [Fact]
    public void Weapons_crew_and_power_obey_drags_presses_and_keys()
    {
        WeaponUI[] weapons = [.. Weapons];
        RoomBattleEntity target = Room(scene.defendingShipEntity!, RoomType.Reactor);
        RoomBattleEntity bridge = Room(scene.attackingShipEntity!, RoomType.Bridge);

        Drag(PixelOf($"{weapons[0].Object.Name}/aimButton"), PixelOf(target));
        Expect(BattleCommandType.SetTarget, weapons[0].Room!, target);

        game.Click($"{weapons[1].Object.Name}/aimButton");
        Press(PixelOf(target));
        Expect(BattleCommandType.SetTarget, weapons[1].Room!, target);

        game.Press(Key.Digit1);
        Press(PixelOf(target));
        Expect(BattleCommandType.SetTarget, weapons[0].Room!, target);

        Drag(PixelOf($"{weapons[0].Object.Name}/aimButton"), PixelOf($"{weapons[1].Object.Name}/power"));
        Expect(BattleCommandType.SetTarget, weapons[0].Room!, null);
        game.Do(display.LetGo);

        foreach ((WeaponUI control, string handle) in new[] { (weapons[1], "power"), (weapons[0], "powerControlBarFrame") })
        {
            Vector2 from = PixelOf($"{control.Object.Name}/{handle}");
            Drag(from, from + new Vector2(0, 30));
            Expect(BattleCommandType.SetPower, control.Room!, control.Room!);
            Assert.Equal(control.Room!.AssignedPower - 1, scene.Frames!.allBattleCommands[^1].Parameter);
        }

        game.Click("viewPlayerShipButton");
        game.Run(1);
        // Nobody else stands where the pointer presses.
        CharacterBattleEntity[] crew = [.. scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .GroupBy(static member => member.CurrentRoom)
            .Where(room => room.Key != bridge && room.Count() == 1).Select(static room => room.Single())];
        Press(PixelOf(crew[0]));
        Press(PixelOf(bridge));
        Expect(BattleCommandType.SetTarget, crew[0], bridge);
        // Its power comes next.
        Assert.Equal(bridge, display.currentSelectedRoomEntity);
        Drag(PixelOf(crew[1]), PixelOf(bridge));
        Expect(BattleCommandType.SetTarget, crew[1], bridge);
        // Their own room is no command, and neither is space.
        Vector2 member = PixelOf(crew[1]);
        Vector2 room = PixelOf(crew[1].CurrentRoom!);
        Vector2 aside = room + new Vector2(member.X < room.X ? BesideMiddle : -BesideMiddle, 0);
        Drag(member, aside);
        Press(member);
        Press(aside);
        Assert.Equal(8, scene.Frames!.allBattleCommands.Count);
        Assert.Null(display.SelectedMember);
        // A press on an enemy lets go of the member.
        game.Do(() => display.CrewPressed(crew[1]));
        game.Click("viewEnemyShipButton");
        // Two fingers that push sideways don't stop the view.
        game.Stage.Pointer.Add(new(PixelOf(bridge), Aside: 1));
        game.Run(1);
        CharacterBattleEntity foe = scene.defendingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .First(static foe => foe.CurrentRoom != null);
        Press(PixelOf(foe));
        Assert.Equal((8, null), (scene.Frames.allBattleCommands.Count, display.SelectedMember));
        // Whoever will leave their room as soon as they can may be told to stay.
        crew[1].preferredTargetRoom = bridge;
        game.Do(() => display.CrewPressed(crew[1]));
        game.Do(() => display.RoomMouseEvent(crew[1].CurrentRoom!));
        Expect(BattleCommandType.SetTarget, crew[1], crew[1].CurrentRoom);
    }

    /// <summary>
    /// What the player presses in a row ("from>to" is a drag), who gets which target, and what is chosen afterwards. "gun" is the control's
    /// aim and "power" its picture.
    /// </summary>
    private static readonly (string Presses, string Targets, string Chosen)[] rows =
    [
        ("gun hold", "gun>hold", ""),
        ("key hold", "gun>hold", ""),
        ("gun>hold", "gun>hold", ""),
        ("power hold", "gun>hold", ""),
        ("power gun hold", "gun>hold", ""),
        ("power key hold", "gun>hold", ""),
        ("power gun>hold", "gun>hold", ""),
        ("gun power hold", "gun>hold", ""),
        ("gun foe", "gun>cabin", ""),
        ("gun gun hold", "", ""),
        ("key key", "", ""),
        ("gun other hold", "other>hold", ""),
        ("gun>power", "gun>nobody", "gun"),
        ("gun>power hold", "gun>nobody gun>hold", ""),
        ("gun>powerControlBarFrame", "", "gun"),
        ("gun bridge", "", "bridge"),
        ("gun bridge bridge", "", ""),
        ("member bridge", "member>bridge", "bridge"),
        ("member>bridge", "member>bridge", ""),
        ("member member", "", ""),
        ("member foe", "", ""),
        ("member gun hold", "gun>hold", ""),
        ("member key hold", "gun>hold", ""),
        ("member power bridge", "member>bridge", "bridge"),
        ("member power hold", "", ""),
        ("member power gun hold", "gun>hold", ""),
        ("member power foe", "gun>cabin", "member"),
        ("power member>bridge", "member>bridge", ""),
        ("boarder power cabin", "gun>cabin", ""),
    ];

    [Fact]
    public void Each_press_chooses_and_lets_go_of_the_same_whatever_came_before()
    {
        ShipBattleEntity own = scene.attackingShipEntity!, enemy = scene.defendingShipEntity!;
        RoomBattleEntity bridge = Room(own, RoomType.Bridge);
        CharacterBattleEntity[] crew = [.. own.characterEntities.OfType<CharacterBattleEntity>()
            .GroupBy(static member => member.CurrentRoom)
            .Where(room => room.Key != bridge && room.Count() == 1).Select(static room => room.Single())];
        CharacterBattleEntity foe = enemy.characterEntities.OfType<CharacterBattleEntity>()
            .First(static foe => foe.CurrentRoom is { RoomDesign.Rows: > 1 });
        RoomBattleEntity hold = enemy.RoomEntitiesWithHp.First(room =>
            room.RoomDesign is { Rows: > 1, Columns: > 1 } && !enemy.characterEntities.Exists(other => other.CurrentRoom == room));
        crew[1].CurrentRoom = foe.CurrentRoom;
        Dictionary<string, GameEntity> names = new()
        {
            ["gun"] = Weapons.First().Room!, ["other"] = Weapons.Last().Room!, ["bridge"] = bridge, ["hold"] = hold,
            ["member"] = crew[0], ["boarder"] = crew[1], ["foe"] = foe, ["cabin"] = foe.CurrentRoom!,
        };
        Assert.Equal(rows.Select(static row => $"{row.Presses}: {row.Targets}, {row.Chosen}"), rows.Select(row =>
        {
            game.Do(display.LetGo);
            int before = scene.Frames!.allBattleCommands.Count;
            foreach (string press in row.Presses.Split(' ')) Play(press);
            IEnumerable<string> targets = scene.Frames.allBattleCommands.Skip(before)
                .Where(static command => command.CommandType == BattleCommandType.SetTarget)
                .Select(command => $"{NameOf(command.actor)}>{NameOf(command.target) ?? "nobody"}");
            object?[] chosen = [display.currentSelectedRoomEntity, display.SelectedMember];
            return $"{row.Presses}: {string.Join(' ', targets)}, {string.Join(' ', chosen.Select(NameOf).OfType<string>())}";
        }));

        string? NameOf(object? entity) => names.FirstOrDefault(name => name.Value == entity).Key;

        void Play(string press)
        {
            game.Run(1); // before that a weapon isn't aimed again
            string[] ends = press.Split('>');
            if (press == "key") game.Press(Key.Digit1);
            else if (press == "boarder") game.Do(() => display.CrewPressed(crew[1]));
            else if (press == "cabin") game.Do(() => display.RoomMouseEvent(foe.CurrentRoom!));
            else Drag(PlaceOf(ends[0]), PlaceOf(ends[^1]));
        }

        Vector2 PlaceOf(string name)
        {
            if (name is "gun" or "other") return PixelOf($"{(name == "gun" ? Weapons.First() : Weapons.Last()).Object.Name}/aimButton");
            if (name.StartsWith("power", StringComparison.Ordinal)) return PixelOf($"{Weapons.First().Object.Name}/{name}");
            bool isEnemy = name is "hold" or "foe";
            if (display.viewingPlayerShip == isEnemy)
            {
                game.Do(() => display.LookAt(isEnemy ? enemy : own));
                game.Run(1);
            }
            return PixelOf(names[name]);
        }
    }

    [Fact]
    public void Whoever_obeys_the_player_can_be_given_back_to_their_own_orders_and_nobody_is_sent_where_no_way_leads()
    {
        WeaponUI weapon = Weapons.First();
        game.Click("viewPlayerShipButton");
        game.Run(1);
        CharacterBattleEntity member = scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .First(static member => member.CurrentRoom != null);
        foreach (GameEntity commanded in new GameEntity[] { member, weapon.Room! })
        {
            Choose(commanded);
            Assert.False(game.IsShown("ownOrdersButton"));
            commanded.IsManualTargeting = true;
            game.Run(0.1f);
            game.Click("ownOrdersButton");
            Expect(BattleCommandType.SetTarget, commanded, null);
            Assert.False(display.mouseAttached);
        }

        RoomBattleEntity hold = scene.attackingShipEntity.roomEntities.OfType<RoomBattleEntity>()
            .First(room => !room.RoomDesign!.IsSingleGrid && !member.HasWayTo(room));
        RoomBattleEntity wall = Room(scene.attackingShipEntity, RoomType.Wall);
        Assert.Empty(scene.attackingShipEntity.RoomsOfType(RoomType.Teleport));
        RoomBattleEntity enemys = Room(scene.defendingShipEntity!, RoomType.Reactor);
        foreach (RoomBattleEntity goal in new[] { wall, enemys, hold })
        {
            Choose(member);
            game.Do(() => display.RoomMouseEvent(goal));
            game.Run(0.1f);
            if (goal == wall) Assert.Equal("Nobody can go there.", game.TextOf("aimHint"));
            else if (goal == enemys) Assert.Equal("Without a Teleport room nobody can board.", game.TextOf("aimHint"));
            else Assert.Equal(CrewFigure.NO_PATH, member.Figure!.dialogPanel!.GetBelow<Text>()!.Value);
        }
        Assert.Equal(2, scene.Frames!.allBattleCommands.Count);

        void Choose(GameEntity chosen)
        {
            game.Do(() =>
            {
                if (chosen is CharacterBattleEntity crew) display.CrewPressed(crew);
                else display.RoomSelected((RoomBattleEntity)chosen, fromControl: true);
            });
            game.Run(0.1f);
        }
    }

    [Fact]
    public void Whoever_is_chosen_waits_while_the_player_sees_to_power_and_a_weapon_while_somebody_is_dragged()
    {
        game.Click("viewPlayerShipButton");
        game.Run(1);
        RoomBattleEntity bridge = Room(scene.attackingShipEntity!, RoomType.Bridge);
        CharacterBattleEntity member = scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .First(member => member.CurrentRoom is { } room && room != bridge && member.HasWayTo(bridge));
        WeaponUI weapon = Weapons.First();
        game.Do(() => display.CrewPressed(member));
        Press(PixelOf($"{weapon.Object.Name}/powerControlBarFrame"));
        Assert.Equal((weapon.Room, member, null), (display.currentSelectedRoomEntity, display.SelectedMember, display.Aiming));
        game.Do(() => display.RoomMouseEvent(bridge));
        Expect(BattleCommandType.SetTarget, member, bridge);

        game.Do(() => display.RoomSelected(weapon.Room));
        Drag(PixelOf(member), new(game.Stage.Screen.Width / 2f, game.Stage.Screen.Height * 0.15f));
        Assert.Equal(weapon.Room, display.Aiming);
        Drag(PixelOf(member), PixelOf(bridge));
        Expect(BattleCommandType.SetTarget, member, bridge);
        Assert.Null(display.currentSelectedRoomEntity);
    }

    [Fact]
    public void Whoever_turns_to_another_window_in_the_middle_of_a_drag_commands_nothing()
    {
        string control = Weapons.First().Object.Name;
        Drag(PixelOf($"{control}/aimButton"), PixelOf(Room(scene.defendingShipEntity!, RoomType.Reactor)), isCanceled: true);
        Drag(PixelOf($"{control}/power"), PixelOf($"{control}/power") + new Vector2(0, 14), isCanceled: true);
        game.Click("viewPlayerShipButton");
        game.Run(1);
        RoomBattleEntity bridge = Room(scene.attackingShipEntity!, RoomType.Bridge);
        CharacterBattleEntity member = scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .First(member => member.CurrentRoom is { } room && room != bridge && member.HasWayTo(bridge));
        Drag(PixelOf(member), PixelOf(bridge), isCanceled: true);
        Assert.Empty(scene.Frames!.allBattleCommands);
        Assert.False(display.mouseAttached);
    }

    [Fact]
    public void An_aim_that_is_dropped_where_no_enemys_room_is_fails_loudly_and_can_be_given_again()
    {
        WeaponUI weapon = Weapons.First();
        Vector2 space = new(game.Stage.Screen.Width / 2f, game.Stage.Screen.Height * 0.15f);
        foreach (GameEntity? miss in new GameEntity?[] { null, Room(scene.attackingShipEntity!, RoomType.Bridge) })
        {
            game.Do(() => display.BeginAimDrag(weapon.Room!));
            if (miss != null) game.Click("viewPlayerShipButton");
            game.Run(1);
            int errors = Errors();
            game.Do(() => display.StopAimDrag(weapon.Room!, miss == null ? space : PixelOf(miss)));
            Assert.Equal(errors + 1, Errors());
            Assert.Empty(scene.Frames!.allBattleCommands);
            Assert.Equal(weapon.Room, display.Aiming);
        }

        // A low room has to be pressed. Whoever misses it still has the weapon on the pointer.
        RoomBattleEntity low = scene.defendingShipEntity!.RoomEntitiesWithHp.Find(static room =>
            room.RoomDesign is { Rows: 1, Columns: > 1 })!;
        game.Click("viewEnemyShipButton");
        game.Run(1);
        int before = Errors();
        game.Do(() => display.StopAimDrag(weapon.Room!, PixelOf(low)));
        Press(space);
        Assert.Equal((before + 2, weapon.Room), (Errors(), display.Aiming));
        Assert.Empty(scene.Frames!.allBattleCommands);
        Press(PixelOf(low));
        Expect(BattleCommandType.SetTarget, weapon.Room!, low);

        int Errors() => game.Sounds.Played.Count(static sound => sound == "error.ogg");
    }

    [Fact]
    public void Whoever_is_chosen_stays_so_when_the_controls_turn_to_another_page()
    {
        CharacterBattleEntity member = scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .First(display.TakesCommands);
        game.Do(() =>
        {
            display.CrewPressed(member);
            display.weaponListManager.ChangeWeaponPage(1);
        });
        Assert.Equal(member, display.SelectedMember);
        // Until they fall.
        member.IsAlive = false;
        game.Run(0.1f);
        Assert.Null(display.SelectedMember);
    }

    [Fact]
    public void While_the_pointer_is_beside_the_window_the_view_stands_still()
    {
        game.Click($"{Weapons.First().Object.Name}/aimButton");
        game.Run(1);
        float place = scene.gameCamera.Box.WorldPosition.X;
        foreach ((Vector2 pixel, bool moves) in new[] { (Pointer.Away, false), (new Vector2(1, 300), true) })
        {
            game.Stage.Pointer.Set(pixel, isDown: false);
            game.Run(0.3f);
            Assert.Equal(moves, place != scene.gameCamera.Box.WorldPosition.X);
        }
    }

    [Fact]
    public void Small_ships_fight_at_twice_the_speed_until_their_captain_chooses_another()
    {
        foreach (int speed in (ReadOnlySpan<int>)[2, 3, 1])
        {
            Assert.Equal(speed, scene.Frames!.frameSizeModifier);
            game.Click("battleAccelerationButton");
        }
    }

    [Fact]
    public void A_press_on_a_weapons_picture_chooses_it()
    {
        WeaponUI weapon = Weapons.First();
        Press(PixelOf($"{weapon.Object.Name}/power"));
        Assert.Equal(weapon.Room, display.Aiming);
        Press(PixelOf($"{weapon.Object.Name}/power"));
        Assert.Equal(weapon.Room, display.Aiming);

        // A hand that trembles presses, too.
        game.Do(display.LetGo);
        Vector2 picture = PixelOf($"{weapon.Object.Name}/power");
        Drag(picture, picture + new Vector2(0, 14));
        Assert.Equal(weapon.Room, display.Aiming);
        // It has all its power already.
        Assert.Empty(scene.Frames!.allBattleCommands);

        // The right button takes power, and chooses it as well.
        WeaponUI other = Weapons.Last();
        int power = other.Room!.AssignedPower;
        game.Stage.Pointer.Set(PixelOf($"{other.Object.Name}/power"), isDown: false);
        foreach (bool isDown in new[] { true, false })
        {
            game.Stage.Pointer.SetButton(PointerButton.Right, isDown);
            game.Run(0.05f);
        }
        Expect(BattleCommandType.SetPower, other.Room, other.Room);
        Assert.Equal(power - 1, scene.Frames!.allBattleCommands[^1].Parameter);
        Assert.Equal(other.Room, display.Aiming);
    }

    [Fact]
    public void While_a_room_is_chosen_a_press_on_crew_means_the_room_that_they_stand_in()
    {
        game.Click("viewPlayerShipButton");
        game.Run(1);
        CharacterBattleEntity member = scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .First(static member => member.CurrentRoom is RoomBattleEntity { CanBeSelected: true });
        RoomBattleEntity chosen = scene.attackingShipEntity.battleRooms.First(room =>
            room != member.CurrentRoom && room.CanBeSelected && !room.RoomDesign!.HasFlag(RoomFlags.RequireTarget));
        game.Do(() => display.RoomSelected(chosen));
        Press(PixelOf(member));
        Assert.Equal(member.CurrentRoom, display.currentSelectedRoomEntity);
        Assert.Null(display.SelectedMember);
    }

    [Fact]
    public void The_sign_above_somebodys_head_is_them_for_whoever_chooses_and_the_room_behind_it_for_whoever_aims()
    {
        // A foe's never is them: one could send nobody there.
        Assert.All(scene.defendingShipEntity!.characterEntities, foe => Assert.IsType<RoomBattleEntity>(
            game.Stage.DrawList.Pick(MiddleOf(foe.Figure!.barFrame!.Box))?.GetAbove<EntityPicture>()?.Entity, exactMatch: false));
        game.Click("viewPlayerShipButton");
        game.Run(1);
        CharacterBattleEntity[] crew = [.. scene.attackingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .GroupBy(static member => member.CurrentRoom).Where(static room => room.Count() == 1).Select(static room => room.Single())];
        Assert.All(crew, member =>
        {
            foreach (Box part in new[] { member.Figure!.crewLevelFrame!.Box, member.Figure.barFrame!.Box, member.Figure.barText!.Box })
            {
                game.Do(() => display.CrewPressed(crew.First(other => other != member)));
                game.Run(1); // before that it is a double click
                Press(MiddleOf(part));
                Assert.Equal(member, display.SelectedMember);
            }
        });
        Assert.Empty(scene.Frames!.allBattleCommands);

        // Over a low room the number hangs in the next one.
        CharacterBattleEntity below = crew.First(member => RoomBehind(NumberOf(member)) is { } room && room != member.CurrentRoom);
        Vector2 number = NumberOf(below);
        RoomBattleEntity behind = RoomBehind(number)!;
        CharacterBattleEntity sent = crew.First(member => member != below && member.CurrentRoom != behind && member.HasWayTo(behind));
        Drag(PixelOf(sent), number);
        Expect(BattleCommandType.SetTarget, sent, behind);
        game.Do(() => display.RoomSelected(scene.attackingShipEntity.battleRooms.First(room => room.CanBeSelected && room != behind)));
        Press(number);
        Assert.Equal((behind.CanBeSelected ? behind : null, null), (display.currentSelectedRoomEntity, display.SelectedMember));

        static Vector2 NumberOf(CharacterBattleEntity member) => MiddleOf(member.Figure!.barText!.Box);
        RoomBattleEntity? RoomBehind(Vector2 pixel) => scene.attackingShipEntity.roomEntities.Cast<RoomBattleEntity>()
            .FirstOrDefault(room => room.Object!.Box.Rect.Contains(room.Object.Box.FromScreen(pixel)));
    }

    [Fact]
    public void A_foe_is_still_a_part_of_their_room_while_a_hit_shakes_the_picture()
    {
        scene.gameCamera.Shake = new(0, 8);
        game.Run(0.1f);
        Vector2 shift = scene.gameCamera.ToScreen(default) - scene.gameCamera.ToScreen(scene.gameCamera.Shake);
        RoomBattleEntity weapon = Weapons.First().Room!;
        Assert.All(scene.defendingShipEntity!.characterEntities.Cast<CharacterBattleEntity>(), foe =>
        {
            Box body = foe.Figure!.container!.Box;
            game.Do(() => display.RoomSelected(weapon));
            Press(Vector2.Transform(new(body.Rect.Middle.X, body.Rect.Y + 2), body.ToScreen) + shift);
            Expect(BattleCommandType.SetTarget, weapon, foe.CurrentRoom);
        });
    }

    [Fact]
    public void A_foe_is_still_a_part_of_their_room_while_they_walk_out_of_it()
    {
        const int Stride = 12; // a step more, and they are in the next cell
        RoomBattleEntity weapon = Weapons.First().Room!;
        foreach (CharacterBattleEntity foe in scene.defendingShipEntity!.characterEntities.Cast<CharacterBattleEntity>())
            foreach (int way in (ReadOnlySpan<int>)[1, -2])
            {
                foe.Position += new Vector2Double(way * Stride, 0);
                game.Run(0.1f);
                Box body = foe.Figure!.container!.Box;
                foreach (float edge in (ReadOnlySpan<float>)[1, body.Rect.Width - 1])
                {
                    game.Do(() => display.RoomSelected(weapon));
                    Press(Vector2.Transform(new(body.Rect.X + edge, body.Rect.Middle.Y), body.ToScreen));
                    Expect(BattleCommandType.SetTarget, weapon, foe.CurrentRoom);
                }
            }
    }

    /// <summary>They are enemies, or androids on the player's own ship.</summary>
    [Fact]
    public void A_drag_that_begins_on_crew_who_take_no_orders_moves_the_view() =>
        Assert.All([scene.defendingShipEntity!, scene.attackingShipEntity!], ship =>
        {
            if (ship == scene.attackingShipEntity) game.Click("viewPlayerShipButton");
            game.Run(1);
            CharacterBattleEntity member = ship.characterEntities.OfType<CharacterBattleEntity>()
                .First(static member => member.CurrentRoom != null);
            member.touchAble = false;
            Vector2 place = scene.gameCamera.Box.WorldPosition;
            Vector2 pixel = PixelOf(member);
            Drag(pixel, pixel + new Vector2(0, 60));
            Assert.NotEqual(place, scene.gameCamera.Box.WorldPosition);
            Assert.Empty(scene.Frames!.allBattleCommands);
        });

    [Fact]
    public void A_drag_that_begins_where_a_ship_has_no_room_moves_the_view()
    {
        game.Click("viewPlayerShipButton");
        game.Run(1);
        ShipBattleEntity ship = scene.attackingShipEntity!;
        Grid free = ship.gridMap!.grid.Cast<Grid>().First(cell => cell.IsActive && cell.RoomEntity == null);
        Vector2 place = scene.gameCamera.Box.WorldPosition;
        Vector2 pixel = Vector2.Transform(free.LocalPosition.ConvertToVector2(), ship.Object!.Box.ToScreen);
        Drag(pixel, pixel + new Vector2(0, 60));
        Assert.NotEqual(place, scene.gameCamera.Box.WorldPosition);
    }

    [Fact]
    public void An_aim_outlasts_a_restless_hand_and_goes_to_the_other_ship_over_its_button()
    {
        WeaponUI weapon = Weapons.First();
        for (int press = 0; press < 2; press++) game.Click($"{weapon.Object.Name}/aimButton");
        Vector2 button = PixelOf($"{weapon.Object.Name}/aimButton");
        foreach (bool isAimed in new[] { true, false })
        {
            if (!isAimed) game.Do(display.LetGo);
            game.Run(1.1f); // before that a second press counts for nothing
            Drag(button, button + new Vector2(9, 9));
            Assert.Equal(weapon.Room, display.Aiming);
        }
        Assert.Empty(scene.Frames!.allBattleCommands);
        Assert.False(display.viewingPlayerShip);
        Vector2 way = PixelOf("viewPlayerShipButton");
        game.Stage.Pointer.Set(way, isDown: false);
        game.Run(0.1f);
        Assert.False(game.IsShown("viewPlayerShipButton") || game.IsShown("viewEnemyShipButton"));
        Press(way);
        game.Run(1);
        Assert.True(display.viewingPlayerShip);
        Assert.Equal(weapon.Room, display.Aiming);
    }

    [Fact]
    public void Escape_and_the_right_button_end_an_aim_and_nothing_else()
    {
        game.Do(static () => _ = OvsInputManager.Instance);
        Vector2 room = PixelOf(Room(scene.defendingShipEntity!, RoomType.Reactor));
        (string Way, Action End)[] ways =
        [
            ("the right button", () =>
            {
                game.Stage.Pointer.Set(room, isDown: false);
                game.Stage.Pointer.SetButton(PointerButton.Right, isDown: true);
                game.Run(0.05f);
                game.Stage.Pointer.SetButton(PointerButton.Right, isDown: false);
            }),
            ("Escape", () => game.Press(Key.Escape)),
        ];
        Assert.All(ways, way =>
        {
            game.Click($"{Weapons.First().Object.Name}/aimButton");
            Assert.NotNull(display.Aiming);
            way.End();
            game.Run(1.1f); // before that a weapon isn't aimed again
            Assert.Null(display.Aiming);
            Assert.False(game.IsShown("okButton"));
            Assert.Empty(scene.Frames!.allBattleCommands);
        });
    }

    [Fact]
    public void The_wheel_leads_away_until_both_ships_stand_clear_of_the_displays()
    {
        game.Click("viewPlayerShipButton");
        game.Run(1);
        for (int i = 0; i < 40; i++)
        {
            game.Stage.Pointer.Set(new(game.Stage.Screen.Width / 2f, game.Stage.Screen.Height / 2f), isDown: false, wheelTurn: -1);
            game.Run(0.02f);
        }
        Rect free = display.clearView.Box.Rect.Around(display.clearView.Box.ToScreen);
        foreach (ShipBattleEntity ship in new[] { scene.attackingShipEntity!, scene.defendingShipEntity! })
        {
            Box hull = ship.Figure!.shipExterior!.Box;
            Rect seen = hull.Rect.Around(hull.ToScreen);
            Assert.Equal(seen.Size.Length(), seen.Intersect(free).Size.Length(), 0.1f);
        }
    }

    [Fact]
    public void A_room_shows_what_lasts_in_it_and_nothing_afterwards()
    {
        RoomBattleEntity room = Room(scene.defendingShipEntity!, RoomType.Reactor);
        SceneObject frame = room.Figure!.frame!;
        string[] signs = ["Fire", "PoisonGas", "EmpWaveAnimation"];
        foreach (int frames in new[] { 10, 0 })
        {
            room.BurningCount = frames;
            room.PoisonCount = frames;
            room.PauseCount = frames;
            game.Run(0.6f); // flames fade
            Assert.All(signs, sign => Assert.Equal(frames > 0, frame.Children.Any(child => child.Name == sign)));
            Assert.Equal(frames > 0, room.Figure.overlay!.Active);
        }
    }

    [Fact]
    public void On_the_mirrored_ship_everybody_looks_to_the_left_until_they_walk_to_the_right()
    {
        CharacterBattleEntity[] crew = [.. scene.defendingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .Where(static member => member.CurrentRoom != null)];
        Assert.NotEmpty(crew);
        Assert.All(crew, static member => Assert.True(member.flipped));
        foreach (CharacterBattleEntity member in crew) member.Position += new Vector2Double(1, 0);
        game.Run(0.1f);
        Assert.All(crew, static member => Assert.False(member.flipped));
    }

    [Fact]
    public void Who_joins_a_fight_looks_at_the_other_ship()
    {
        foreach (ShipBattleEntity ship in new[] { scene.attackingShipEntity!, scene.defendingShipEntity! })
        {
            CharacterBattleEntity helper = game.Ask(() => scene.Frames!.CreateTemporaryCrew(0, Room(ship, RoomType.Reactor),
                ship.characterEntities[0].Character!.CharacterDesign!, ship, level: 1));
            game.Run(0.1f);
            Assert.Equal((true, ship.isFlipped), (helper.Figure.Exists(), helper.flipped));
        }
        Assert.True(scene.defendingShipEntity!.isFlipped);
    }

    [Theory]
    [InlineData(RoomType.Storage)]
    [InlineData(RoomType.Wall)]
    public void A_room_that_uses_no_power_looks_broken_too(RoomType type)
    {
        RoomBattleEntity hold = Room(scene.defendingShipEntity!, type);
        Assert.Equal(0, hold.MaxHp);
        game.Do(() => hold.ReceiveDamage(100));
        game.Run(0.1f);
        Assert.Same(hold.Figure!.interiorDestroyedSprite!.EngineSprite, hold.Object!.Get<Image>()!.Sprite);
    }

    [Fact]
    public void A_shield_looks_otherwise_while_it_holds_a_shot()
    {
        ShipBattleEntity ship = scene.defendingShipEntity!;
        foreach ((int frames, string look) in new[] { (10, "ShieldActive"), (0, "Shield") })
        {
            ship.shieldRecoverCounter = frames;
            game.Run(0.1f);
            game.Do(() => Assert.Same(SpriteManager.GetSpriteByKey(look)!.EngineSprite, ship.Figure!.shipShield!.Get<Image>()!.Sprite));
        }
    }

    private static RoomBattleEntity Room(Game.Battle.Ship.ShipBattleEntity ship, RoomType type) =>
        ship.roomEntities.OfType<RoomBattleEntity>().First(room => room.RoomDesign!.RoomType == type);

    private void Expect(BattleCommandType type, GameEntity actor, GameEntity? target)
    {
        OvCommand last = scene.Frames!.allBattleCommands[^1];
        Assert.Equal((type, actor, target), (last.CommandType, last.actor, last.target));
    }

    private Vector2 PixelOf(GameEntity entity) => scene.gameCamera.ToScreen(SceneBattleView.PlaceOf(entity));
    private Vector2 PixelOf(string name) => MiddleOf(game.Named(name).Box);
    private static Vector2 MiddleOf(Box box) => Vector2.Transform(box.Rect.Middle, box.ToScreen);

    private void Press(Vector2 pixel) => Drag(pixel, pixel);

    private void Drag(Vector2 from, Vector2 to, bool isCanceled = false)
    {
        for (int step = 0; step <= 5; step++)
        {
            game.Stage.Pointer.Set(Vector2.Lerp(from, to, step / 5f), isDown: true);
            game.Run(0.02f);
        }
        if (isCanceled) game.Stage.SetFocus(false);
        game.Stage.Pointer.Set(to, isDown: false);
        game.Run(0.02f);
        if (isCanceled) game.Stage.SetFocus(true);
    }
}
