using Orvane.Game.Battle.Scene.Report;
using Orvane.Headless;
using Orvane.Model.Shared.BattleReports;

namespace Orvane.Game.Tests.Battle.Scene.Report;

public sealed class BattleReportTests
{
    /// <summary>Its words are the game's.</summary>
    public BattleReportTests() => _ = Benches.Shipped();

    [Fact]
    public void A_section_unfolds_into_its_sums_and_its_things_and_those_into_their_values()
    {
        BattleReport.ShipReport report = new() { shipName = "Heron", hullDamage = 5700 };
        report.roomReports[1] = new()
            { roomName = "Galley", damageHp = 4050, isDestroyed = true, startingModules = 3, remainingModules = 1 };
        report.roomReports[2] = new() { roomName = "Bridge", damageHp = 200 };
        report.missileReports[1] = new() { missed = true };

        ReportBlock ship = ShipReportBlocks.Of(report);
        Assert.Equal("Heron Report", ship.Title);
        Assert.Equal("Total Hull Damage received: 57", Shown(ship)[0]);
        Assert.Equal(["Rooms", "Crew", "Modules", "Crafts", "Rockets", "Items"], Shown(ship)[5..]);

        ship.Parts[0].IsOpen = true;
        ship.Parts[0].Parts[0].IsOpen = true;
        ship.Parts[4].IsOpen = true;
        string[] shown = Shown(ship);
        Assert.Superset(new HashSet<string>(["Total Damage received: 42.5", "Total Rooms Destroyed: 1",
            "Room Destroyed: True", "Modules Lost: 2", "Bridge",
            "Total Misses: 1", "Total Shot By Rooms: 0", "Total Shot By Crafts: 0"]), shown.ToHashSet());
        Assert.DoesNotContain("Room Destroyed: False", shown);
    }

    private static string[] Shown(ReportBlock ship) => [.. ship.Lines().Select(line => line.Text)];
}
