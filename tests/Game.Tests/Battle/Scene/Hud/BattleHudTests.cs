using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Game.Tutorial;
using Orvane.Model.Rules.Battle;
using DesignTables = Orvane.LocalServer.DesignTables;
using ReadyShip = Orvane.LocalServer.ReadyShip;

namespace Orvane.Game.Tests.Battle.Scene.Hud;

/// <summary>A press on the display gives the battle exactly one command, and the battle obeys it.</summary>
public sealed class BattleHudTests : IClassFixture<SharedGame>, IDisposable
{
    private readonly Bench game;
    private BattleFrameController frames = null!;
    private BattleSceneUIManager display = null!;

    public BattleHudTests(SharedGame shared)
    {
        game = shared.Aboard;
        DesignTables tables = DesignTables.Shipped;
        ReadyShip withRockets = tables.All<ReadyShip>().First(ship => ship.ShipName == "Hatbox");
        Fights fights = new(tables);
        game.Do(() => frames = fights.Begin(fights.Between(withRockets, withRockets, 5)));
        int own = game.Ask(() => My.Ship.ShipId);
        foreach (OvBattleItem item in frames.attackingShipEntity!.OvBattleShip!.OvBattleItems) item.ShipId = own;
        frames.attackingShipEntity.OvShip!.ShipId = own;
        frames.defendingShipEntity!.OvShip!.ShipId = own + 1;
        display = game.Open("BattleHud").Get<BattleSceneUIManager>()!;
        game.Do(() => display.InitializeUI(frames.attackingShipEntity!, frames.defendingShipEntity!));
        game.Run(0.5f);
    }

    public void Dispose() => display.Object.Parent!.Destroy();

    [Fact]
    public void Plus_and_minus_ask_for_one_unit_of_power()
    {
        WeaponUI control = Control(room => room.AvailableSystemPower > 1);
        int before = control.Room!.AssignedPower;

        game.Click($"{control.Object.Name}/more");
        OvCommand more = Assert.Single(frames.allBattleCommands);
        Assert.Equal((BattleCommandType.SetPower, control.Room, before + 1), (more.CommandType, more.actor, more.Parameter));
        PlayFrames(2);
        Assert.Equal(before + 1, control.Room.AssignedPower);

        game.Click($"{control.Object.Name}/less");
        Assert.Equal(before, frames.allBattleCommands[^1].Parameter);
        Assert.Equal(2, frames.allBattleCommands.Count);

        // A drag asks for one more each time, also while the battle stands still.
        game.Do(() =>
        {
            display.PowerControlBeginDrag(control.Room);
            for (int i = 0; i < 2; i++) display.PowerControlDrag(control.Room, -1);
            for (int i = 0; i < 2; i++) display.PowerControlDrag(control.Room, 1);
            display.PowerControlEndDrag();
        });
        int least = Math.Max(0, control.Room.AssignedPower - 2);
        Assert.Equal([least + 1, least + 2], frames.allBattleCommands[^2..].Select(static command => command.Parameter));
    }

    [Fact]
    public void A_press_for_more_power_that_is_in_vain_says_why()
    {
        PlayFrames(5);
        WeaponUI control = Control(room => room.AvailableSystemPower > 1);
        control.Room!.AssignPower(1);
        frames.attackingShipEntity!.AcquireForPower(int.MaxValue);
        game.Click($"{control.Object.Name}/more");
        game.Run(0.1f);
        // Long enough for nine words, unless somebody does what it says.
        game.Run(3);
        Assert.Equal("No power is left. Take some from another room first.", game.TextOf("aimHint"));
        Assert.Empty(frames.allBattleCommands);

        WeaponUI giver = Control(room => room != control.Room && room.AssignedPower > 0);
        foreach (string button in new[] { $"{giver.Object.Name}/less", $"{control.Object.Name}/more" })
        {
            game.Click(button);
            PlayFrames(2);
            game.Run(0.05f);
            Assert.False(game.IsShown("aimHint"));
        }
        Assert.Equal((2, 2), (frames.allBattleCommands.Count, control.Room.AssignedPower));
    }

    [Fact]
    public void An_aim_needs_a_weapon_and_then_a_room_of_the_enemy()
    {
        WeaponUI control = Control(room => room.RoomDesign!.HasFlag(RoomFlags.RequireTarget));
        RoomBattleEntity target = frames.defendingShipEntity!.RoomEntitiesWithHp.Find(room =>
            room.RoomDesign!.Rows * room.RoomDesign.Columns > 1)!;

        Assert.False(Aim(target));
        game.Click($"{control.Object.Name}/aimButton");
        Assert.False(Aim(control.Room!));
        Assert.Empty(frames.allBattleCommands);

        Assert.True(Aim(target));
        Assert.False(Aim(target));
        OvCommand aimed = Assert.Single(frames.allBattleCommands);
        Assert.Equal((BattleCommandType.SetTarget, control.Room, target), (aimed.CommandType, aimed.actor, aimed.target));
        PlayFrames(2);
        Assert.Equal(target, control.Room!.TargetRoom);

        // Nothing can hit it any more.
        game.Do(() => target.AffectedByBreach(0));
        game.Run(0.1f);
        PlayFrames(2);
        Assert.NotEqual(target, control.Room.TargetRoom);
        Assert.Equal(2, frames.allBattleCommands.Count);
    }

    [Fact]
    public void A_weapon_that_cannot_shoot_says_why_before_it_asks_for_its_target()
    {
        WeaponUI control = Control(room => room.RoomDesign!.ManufactureType == ItemType.Missile);
        game.Do(() => frames.AddCommand(control.Room, control.Room, BattleCommandType.SetPower, 0, manual: true, updateServer: false));
        PlayFrames(2);
        game.Click($"{control.Object.Name}/aimButton");
        game.Run(0.1f);
        Assert.Equal("It can't fire without power.", game.TextOf("aimHint"));
        game.Run(3);
        Assert.Equal("Choose a room of the enemy", game.TextOf("aimHint"));
    }

    [Theory]
    [InlineData(false, "Your room is broken. Somebody has to repair it first.")]
    [InlineData(true, "Your room is torn open. Nobody can repair it in this fight.")]
    public void What_has_less_than_one_unit_left_says_whether_it_can_be_repaired(bool isTornOpen, string reason)
    {
        WeaponUI control = Control(room => room.RoomDesign.HasFlag(RoomFlags.RequireTarget));
        game.Do(() =>
        {
            if (isTornOpen) control.Room!.AffectedByBreach(0);
            else control.Room!.ReceiveDamage((int)control.Room.Hp - 99);
        });
        foreach (string button in new[] { "more", "aimButton" })
        {
            game.Click($"{control.Object.Name}/{button}");
            game.Run(0.1f);
            Assert.Equal(reason, game.TextOf("aimHint"));
            game.Run(3);
        }
        Assert.Empty(frames.allBattleCommands);

        // What is repaired meanwhile isn't called broken any more.
        game.Click($"{control.Object.Name}/more");
        game.Do(() => control.Room!.RepairRoom((int)control.Room.MaxHp));
        game.Run(0.1f);
        Assert.Equal(isTornOpen, game.TextOf("aimHint") == reason);
    }

    [Fact]
    public void A_press_that_gives_a_weapon_power_asks_for_nothing_more()
    {
        WeaponUI control = Control(room => room.RoomDesign!.ManufactureType == ItemType.Missile);
        PlayFrames(5);
        game.Do(() => frames.AddCommand(control.Room, control.Room, BattleCommandType.SetPower, 0, manual: true, updateServer: false));
        PlayFrames(2);
        Assert.Equal((0, true), (control.Room!.AssignedPower, control.Room.TargetRoom != null));
        game.Click($"{control.Object.Name}/power");
        game.Run(0.1f);
        Assert.False(game.IsShown("aimHint"));
        PlayFrames(2);
        Assert.Equal((1, control.Room), (control.Room.AssignedPower, game.Ask(() => display.Aiming)));
    }

    [Fact]
    public void What_the_lesson_takes_from_the_engine_for_a_full_laser_comes_back()
    {
        PlayFrames(5);
        WeaponUI engine = Control(room => room.RoomDesign.RoomType == RoomType.Engine);
        WeaponUI laser = Control(room => room.RoomDesign.HasFlag(RoomFlags.RequireTarget) && room.AssignedPower >= (int)room.VisualHp);
        int before = engine.Room!.AssignedPower;
        Teach(TutorialStep.AdvanceBattleReduceEngine, $"{engine.Object.Name}/power");
        Assert.Equal(before - 1, engine.Room.AssignedPower);
        Teach(TutorialStep.AdvanceBattleIncreaseLaserPower, $"{laser.Object.Name}/more");
        Assert.Equal(before, engine.Room.AssignedPower);
        game.Do(static () => TutorialManager.Instance.SwitchOffTutorial());

        void Teach(TutorialStep step, string button)
        {
            game.Do(() => (TutorialManager.tutorialing, TutorialManager.Instance.CurrentStep) = (true, step));
            game.Click(button);
            PlayFrames(2);
        }
    }

    /// <summary>What they have taken from another room is theirs to give.</summary>
    [Fact]
    public void A_repaired_weapon_without_power_asks_for_some_once_the_player_has_moved_power()
    {
        RoomBattleEntity idle = Control(static room => room.RoomDesign.RoomType == RoomType.Shield).Room!;
        idle.Room.setPowerActionList.Clear();
        PlayFrames(5);
        WeaponUI engine = Control(static room => room.RoomDesign.RoomType == RoomType.Engine);
        RoomBattleEntity weapon = Control(static room => room.RoomDesign.HasFlag(RoomFlags.RequireTarget)).Room!;
        game.Do(() =>
        {
            weapon.ReceiveDamage((int)weapon.Hp);
            weapon.ShipBattleEntity!.AcquireForPower(int.MaxValue);
            // It had none before, either.
            idle.ReceiveDamage(1);
        });
        game.Click($"{engine.Object.Name}/less");
        PlayFrames(2);
        game.Run(0.1f);
        Assert.False(game.IsShown("aimHint"));
        game.Do(() => weapon.RepairRoom((int)weapon.MaxHp));
        PlayFrames(2);
        game.Run(0.1f);
        Assert.Equal($"{game.Ask(() => weapon.RoomDesign.RoomNameWithoutLevel)}: repaired, but without power. CLICK on its +",
            game.TextOf("aimHint"));
        game.Do(() => display.OnPowerClick(weapon, 1));
        PlayFrames(2);
        game.Run(0.1f);
        Assert.False(game.IsShown("aimHint"));
    }

    [Fact]
    public void Escape_is_asked_about_and_tried_once()
    {
        game.Click("escapeButton");
        Assert.Empty(frames.allBattleCommands);
        game.Run(1);
        game.Click("okButton");
        game.Run(1);
        Assert.Equal(BattleCommandType.Escape, Assert.Single(frames.allBattleCommands).CommandType);
        Assert.False(display.escapeButton.Interactable);
    }

    [Fact]
    public void Ammunition_is_loaded_by_one_press_and_taken_out_by_the_next()
    {
        const int rocket = 2011;
        WeaponUI control = Control(room => room.RoomDesign!.ManufactureType == ItemType.Missile);
        game.Do(() =>
            frames.attackingShipEntity!.OvShip!.ItemsBelongingToShip.Add(new OvBattleItem
            {
                ItemId = 1,
                ItemDesignId = rocket,
                Quantity = 3,
                ShipId = 1,
            }));
        // The choice waits for the first shot.
        game.Do(() => frames.battleRunning = false);
        game.Click($"{control.Object.Name}/ammoButton");
        game.Click($"load{rocket}");
        Assert.Equal((true, 0), (game.IsShown($"load{rocket}"), frames.allBattleCommands.Count));
        game.Do(() => frames.battleRunning = true);
        game.Click($"{control.Object.Name}/ammoButton");
        foreach (int expected in new[] { rocket, 0 })
        {
            game.Click($"{control.Object.Name}/ammoButton");
            game.Click($"load{rocket}");
            OvCommand command = frames.allBattleCommands[^1];
            Assert.Equal((BattleCommandType.SetItem, control.Room, expected), (command.CommandType, command.actor, command.ItemDesignId));
            PlayFrames(2);
            Assert.Equal(expected, control.Room!.AmmoItem?.ItemDesignId ?? 0);
        }
        Assert.Equal(2, frames.allBattleCommands.Count);
    }

    [Fact]
    public void Weapons_aim_for_themselves_as_soon_as_the_lesson_is_sent_away()
    {
        RoomBattleEntity weapon = Control(room => room.RoomDesign!.HasFlag(RoomFlags.RequireTarget)).Room!;
        game.Do(() =>
        {
            TutorialManager.tutorialing = true;
            TutorialManager.Instance.CurrentStep = TutorialStep.FirstBattleStart;
            frames.RunTo(BattleCommands.TutorialFrame - 1);
            frames.AddCommand(weapon, weapon, BattleCommandType.SetPower, 0, manual: true, updateServer: false);
        });
        game.Run(0.1f);
        PlayFrames(5);
        Assert.Null(weapon.TargetRoom);
        game.Do(static () => TutorialManager.Instance.SwitchOffTutorial());
        game.Run(0.1f);
        PlayFrames(5);
        Assert.NotNull(weapon.TargetRoom);
    }

    /// <summary>The next press of the key would give the opponent up.</summary>
    [Fact]
    public void The_key_that_cancels_closes_the_hint_about_a_storm()
    {
        HazardInfoButton sign = null!;
        game.Do(() =>
        {
            sign = game.Stage.Templates.Create("HazardInfoButtonBattleVariant", display.activeHazardsPanel).Get<HazardInfoButton>()!;
            sign.SetHazardBackground(DesignTables.Shipped.All<OvBackground>().First(static space => space.HazardType == HazardType.EMP));
        });
        // A double click opens it, too.
        game.Click(sign.Object.Name);
        game.Click(sign.Object.Name);
        Assert.True(sign.infoPanel.IsShown);
        Assert.True(game.Ask(() => BackKey.Press(display.Object)));
        Assert.False(sign.infoPanel.IsShown);
        Assert.False(game.Ask(() => BackKey.Press(display.Object)));
    }

    private WeaponUI Control(Func<RoomBattleEntity, bool> wanted) =>
        display.Object.GetAllBelow<WeaponUI>().First(control => control.Room is { } room && wanted(room));

    private bool Aim(RoomBattleEntity room) => game.Ask(() => display.Aim(room));

    private void PlayFrames(int count) => game.Do(() => frames.RunTo(frames.currentFrame + count));
}
