using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>What the report tells of a ship: who did how much, the most first, and nothing of those who did nothing.</summary>
public static class ShipReportLines
{
    private static readonly (string Title, Func<ShipReport, IEnumerable<ReportLine>> Of)[] sections =
    [
        ("Damage done", static ship =>
        [
            .. Rooms(ship, room => Shot(ship, room)), .. Crew(ship, static member => member.dealtHp),
            new("ui/icon/fleet", "Starbase".Translate(), Points(ship.stationDealtHp)),
        ]),
        ("Repaired", static ship => Crew(ship, static member => member.repairedHp)),
        ("Damage taken", static ship =>
        [
            new("ui/icon/ship", "Hull".Translate(), Points(ship.hullDamage)),
            new("ui/icon/shield", "Shield".Translate(), Points(ship.shieldDamage)),
            .. Rooms(ship, static room => room.damageHp), .. Crew(ship, static member => member.damageHp),
        ]),
        ("Decided by hand", static ship => [new("ui/icon/battle", "Commands".Translate(), ship.manualCommandCount)]),
    ];

    public static ListPart<ReportLine>[] Of(ShipReport ship, ShipReport other) =>
    [
        .. sections
            .Select(section => new ListPart<ReportLine>(section.Title.Translate(), Measure([.. section.Of(ship)], section.Of(other))))
            .Where(static part => part.Records.Count > 0),
    ];

    private static ReportLine[] Measure(ReportLine[] own, IEnumerable<ReportLine> others)
    {
        double most = own.Concat(others).Max(static line => (double?)line.Amount) ?? 0;
        return [.. own.Where(static line => line.Amount > 0).OrderByDescending(static line => line.Amount)
            .Select(line => line with { Most = most })];
    }

    private static IEnumerable<ReportLine> Rooms(ShipReport ship, Func<ShipReport.RoomReport, double> amount) =>
        ship.roomReports.Values.Select(room => new ReportLine("", room.roomName, Points(amount(room)), IsOut: room.isDestroyed)
            { Sprite = Lookups.Current.Find<RoomDesign>(room.roomDesignId)?.LogoSprite });

    private static IEnumerable<ReportLine> Crew(ShipReport ship, Func<ShipReport.CharacterReport, double> amount) =>
        ship.characterReports.Values.Select(member => new ReportLine("", member.characterName, Points(amount(member)), IsOut: member.isDead)
        {
            Sprite = Lookups.Current.Find<CharacterDesign>(member.characterDesignId)?.CharacterParts.FirstOrDefault()?.StandardSprite,
        });

    /// <summary>What its shots have done, and those of the crafts that it has launched.</summary>
    private static double Shot(ShipReport ship, ShipReport.RoomReport room) => ship.missileReports.Values.Where(shot =>
        (shot.originalCraftId == 0 ? shot.originalRoomId : ship.craftReports.GetValueOrDefault(shot.originalCraftId)?.originalRoomId)
            == room.roomId).Sum(static shot => shot.dealtHp);

    /// <summary>As the ship's plate shows them. The battle counts hundredths.</summary>
    private static double Points(double hundredths) => Math.Round(hundredths / 100, 1);
}
