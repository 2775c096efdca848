using Orvane.Game.Battle.Scene.Report;
using Orvane.Game.Battle.Ship;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Engine.Menus.Lists;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Battle;
using Orvane.Model.Shared.BattleReports;

namespace Orvane.Game.Tests.Battle.Scene.Report;

public sealed class BattleReportTests
{
    /// <summary>Its words are the game's.</summary>
    public BattleReportTests() => _ = Benches.Shipped();

    [Fact]
    public void The_battle_report_begins_with_the_crew_who_did_most_and_leaves_out_those_who_did_nothing()
    {
        BattleReport.ShipReport own = new() { shipName = "Heron", hullDamage = 5700 };
        BattleReport.ShipReport other = new() { shieldDamage = 11400 };
        own.roomReports[1] = new() { roomId = 1, roomName = "Laser" };
        own.roomReports[2] = new() { roomId = 2, roomName = "Hangar" };
        own.roomReports[3] = new() { roomId = 3, roomName = "Galley", damageHp = 200, isDestroyed = true };
        own.craftReports[9] = new() { originalRoomId = 2 };
        own.missileReports[1] = new() { originalRoomId = 1, dealtHp = 150 };
        own.missileReports[2] = new() { originalRoomId = 1, dealtHp = 100 };
        own.missileReports[3] = new() { originalCraftId = 9, dealtHp = 400 };
        own.characterReports[1] = new() { characterName = "Joss", repairedHp = 320 };
        own.characterReports[2] = new() { characterName = "Durk" };

        ListPart<ReportLine>[] parts = ShipReportLines.Of(own, other);
        Assert.Equal(["Damage done", "Repaired", "Damage taken"], parts.Select(static part => part.Heading));
        Assert.Equal([("Hangar", 4), ("Laser", 2.5)], Lines(0));
        Assert.Equal([("Joss", 3.2)], Lines(1));
        Assert.Equal([("Hull", 57), ("Galley", 2)], Lines(2));
        Assert.True(parts[2].Records[1].IsOut);
        // Half of what the other ship has taken.
        Assert.Equal(114, parts[2].Records[0].Most);

        IEnumerable<(string, double)> Lines(int part) => parts[part].Records.Select(static line => (line.Name, line.Amount));
    }

    [Fact]
    public void A_starbase_that_helps_from_afar_stands_beside_the_guns_of_its_ship()
    {
        Fights fights = new(DesignTables.Shipped);
        OvBattle battle = fights.Draw(seed: 4, level: 9);
        (battle.StationShipDesignId, battle.StationRoomDesignIds) = (77, "38,3802");
        BattleFrameController fight = fights.Begin(battle);
        fight.RunTo(int.MaxValue);

        Assert.True(Helped(fight.defendingShipEntity!, fight.attackingShipEntity!));
        Assert.False(Helped(fight.attackingShipEntity!, fight.defendingShipEntity!));

        static bool Helped(ShipBattleEntity ship, ShipBattleEntity other) =>
            ShipReportLines.Of(ship.OvBattleShip!.ShipReport!, other.OvBattleShip!.ShipReport!)[0].Records
                .Any(static line => line.Name == "Starbase");
    }
}
