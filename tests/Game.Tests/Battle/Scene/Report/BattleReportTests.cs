using Orvane.Game.Battle.Scene.Report;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Visuals.Core;
using DesignTables = Orvane.LocalServer.DesignTables;

namespace Orvane.Game.Tests.Battle.Scene.Report;

public sealed class BattleReportTests
{
    /// <summary>Its words are the game's.</summary>
    public BattleReportTests() => _ = Benches.Shipped();

    [Fact]
    public void The_report_adds_up_each_part_and_tells_of_everybody_in_it()
    {
        BattleReport.ShipReport own = new() { shipName = "Heron", hullDamage = 5700 };
        BattleReport.ShipReport other = new();
        own.roomReports[1] = new()
        {
            roomId = 1, roomName = "Laser(1)", damageHp = 150, empDuration = 60, startingModules = 3, remainingModules = 1,
        };
        own.roomReports[2] = new() { roomId = 2, roomName = "Hangar(2)", damageHp = 200, isDestroyed = true };
        own.craftReports[9] = new() { originalRoomId = 2 };
        own.missileReports[1] = new() { originalRoomId = 1, hitTarget = true, dealtHp = 150 };
        own.missileReports[2] = new() { originalCraftId = 9, missed = true, dealtHp = 400 };
        own.characterReports[1] = new() { characterName = "Joss(1)", isDead = true };
        own.characterReports[2] = new() { characterName = "Dot(2)", isDead = true, isAndroid = true };
        // Of what the ship carries only what was used counts, and modules.
        own.itemReports[1] = new() { itemType = ItemType.Missile };
        own.itemReports[2] = new() { itemType = ItemType.Missile, quantityUsed = 2 };
        own.itemReports[3] = new() { itemType = ItemType.Missile, itemSubType = ItemSubType.Module };

        Assert.StartsWith("Total Hull Damage received: 57\n", ShipReportLines.Headline(own));
        ReportLine[] lines = ShipReportLines.Of(own, other);
        Assert.Equal(["Rooms", "Laser(1)", "Hangar(2)", "Crew", "Joss(1)", "Dot(2)", "Modules", "Crafts", "", "Shots", "Items", "", ""],
            lines.Select(static line => line.Title));
        Tells(0, "Total Damage received: 3.5", "Total Rooms Destroyed: 1");
        Tells(1, "Damage received: 1.5", "Room Destroyed: False", "Modules Lost: 2", "EMP Duration(Frames): 60");
        Tells(3, "Total Starting Crews: 1", "Total Crews Lost: 1", "Total Androids Lost: 1");
        Tells(7, "Total Starting Crafts: 1");
        Tells(9, "Total Target Hits: 1", "Total Misses: 1", "Total Shot By Rooms: 1", "Total Shot By Crafts: 1");
        Tells(10, "Total Rocket Types: 1", "Total Module Types: 1");
        Assert.Equal([1.5, 4], lines[1..3].Select(static line => line.Dealt));

        void Tells(int line, params string[] sentences) => Assert.Empty(sentences.Except(lines[line].Info.Split('\n')));
    }

    [Fact]
    public void Parts_and_what_is_in_them_open_and_close()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.ShowPanel("BattleReportUI");
        game.Run(1);
        Assert.All(Rows(), static row => Assert.True(row.Record.IsHeading));
        foreach (bool isOpen in new[] { true, false })
        {
            // A double click doesn't undo it.
            Vector2 pixel = game.PixelOf(Rows().First(static row => row.Record.Place == 0).Object.Children[0]);
            foreach (bool isDown in new[] { true, false, true, false })
            {
                game.Stage.Pointer.Set(pixel, isDown);
                game.Run(0.05f);
            }
            game.Run(0.1f);
            Assert.Equal(isOpen, Rows().Any(static row => !row.Record.IsHeading));
            // Whoever comes back finds it as they have left it.
            KeptReport kept = game.Ask(static () => BattleReportUI.Shown!.Subject);
            game.Do(static () => BattleReportUI.Shown!.CloseMenu());
            game.Run(1);
            game.Do(() => BattleReportUI.Open(kept));
            game.Run(1);
            Assert.Equal(isOpen, Rows().Any(static row => !row.Record.IsHeading));
        }

        SubReportUI[] Rows() => [.. game.Stage.Find<ShipReportUI>()!.Object.GetAllBelow<SubReportUI>()
            .Where(static row => row.Object.IsShown)];
    }

    [Fact]
    public void Each_ship_stands_there_in_its_own_paint()
    {
        Bench game = Player.AtHome(shipLevel: 3).PlayAboard();
        game.Do(static () =>
        {
            OvBattle battle = new()
            {
                AttackingShipId = 1,
                AttackingOvShip = new() { ShipId = 1, HueValue = 0.25f },
                DefendingShipId = 2,
                DefendingOvShip = new() { ShipId = 2, HueValue = 0.5f },
            };
            BattleManager.Instance.currentBattle = battle;
            BattleReportUI.Open(new KeptReport(new(battle)));
        });
        game.Run(0.1f);
        Assert.Equal([0.25f, 0.5f], game.Stage.FindAll<Image>().Where(static image => image.Object.Name == "shipPicture")
            .Select(static image => image.Material?.Number(ShaderController.HueRange)).Order());
    }

    [Fact]
    public void A_starbase_that_helps_from_afar_stands_beside_the_guns_of_its_ship()
    {
        Fights fights = new(DesignTables.Shipped);
        OvBattle battle = fights.Draw(seed: 4, level: 9);
        (battle.StationShipDesignId, battle.StationRoomDesignIds) = (77, "38,3802");
        BattleFrameController fight = fights.Begin(battle);
        fight.RunTo(int.MaxValue);

        Assert.True(Helped(fight.defendingShipEntity!));
        Assert.False(Helped(fight.attackingShipEntity!));

        static bool Helped(ShipBattleEntity ship) =>
            ShipReportLines.Headline(ship.OvBattleShip!.ShipReport!).Contains("Damage done by its starbase");
    }
}
