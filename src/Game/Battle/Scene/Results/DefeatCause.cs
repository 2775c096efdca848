using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Results;

/// <summary>What has cost a fight, by the battle's report.</summary>
public static class DefeatCause
{
    /// <summary>The first that holds is told.</summary>
    private static readonly (Func<ShipReport, ShipReport, bool> Holds, string Text)[] causes =
    [
        (static (own, _) => own.missileReports.Count == 0, "Your weapons never fired. They need power, and some need rockets."),
        (static (own, _) => Weapons(own).Any() && Weapons(own).All(static room => room.isDestroyed), "All your weapons were shot down."),
        (static (own, _) => Crew(own).Any() && Crew(own).All(static member => member.isDead), "Your whole crew has fallen."),
        (static (own, other) => other.missileDodges * 2 > own.missileReports.Count,
            "They dodged most of your shots. Engines let ships dodge."),
        (static (_, other) => other.shieldDamage > other.hullDamage, "Their shield has held most of your shots."),
        (static (own, other) => own.hullDamage > other.hullDamage, "They have hit your hull harder than you theirs."),
    ];

    /// <summary>Null when the report knows of none.</summary>
    public static string? Of(BattleReport? report, int ownShipId)
    {
        if (report?.GetShipReport(ownShipId) is not { } own) return null;
        ShipReport other = own == report.attackingShipReport ? report.defendingShipReport : report.attackingShipReport;
        return Array.Find(causes, cause => cause.Holds(own, other)).Text;
    }

    private static IEnumerable<ShipReport.RoomReport> Weapons(ShipReport ship) =>
        ship.roomReports.Values.Where(static room => room.roomCategory == (int)CategoryType.Weapon);

    private static IEnumerable<ShipReport.CharacterReport> Crew(ShipReport ship) =>
        ship.characterReports.Values.Where(static member => !member.isAndroid);
}
