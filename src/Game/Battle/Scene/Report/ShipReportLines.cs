using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>What the report tells of a ship: its rooms, crew, modules, crafts, missiles and items, all with their totals.</summary>
public static class ShipReportLines
{
    private static readonly ReportCount<ShipReport>[] ships =
    [
        new("", "Total Hull Damage received: {0}", static ship => Points(ship.hullDamage)),
        new("", "Total Shield Damage received: {0}", static ship => Points(ship.shieldDamage)),
        new("", "Total Missiles Dodged: {0}", static ship => ship.missileDodges),
        new("", "Cloaks Activated: {0}", static ship => ship.cloakCount),
        new("", "Manual Commands Issued: {0}", static ship => ship.manualCommandCount),
    ];

    private static readonly ReportCount<ShipReport.RoomReport>[] rooms =
    [
        new("Total Damage received: {0}", "Damage received: {0}", static room => Points(room.damageHp)),
        new("Total HP Repaired: {0}", "HP Repaired: {0}", static room => Points(room.repairedHp)),
        new("Total Rooms Destroyed: {0}", "Room Destroyed: {0}", static room => One(room.isDestroyed), IsFlag: true),
        new("Total EMP Duration(Frames): {0}", "EMP Duration(Frames): {0}", static room => room.empDuration),
        new("Total Shots Fired: {0}", "Shots Fired: {0}", static room => room.shotsFired),
        new("Total Missiles Fired: {0}", "Missiles Fired: {0}", static room => room.missilesDeployed),
        new("Total Crafts Launched: {0}", "Crafts Launched: {0}", static room => room.craftsDeployed),
        new("Total Androids Deployed: {0}", "Androids Deployed: {0}", static room => room.androidsDeployed),
        new("Total Charges Fired: {0}", "Charges Fired: {0}", static room => room.chargesUsed),
        new("Total Activations: {0}", "Activations: {0}", static room => room.activations),
        new("", "Starting Modules: {0}", static room => room.startingModules),
        new("", "Modules Lost: {0}", static room => room.startingModules - room.remainingModules),
    ];

    private static readonly ReportCount<ShipReport.CharacterReport>[] crew =
    [
        new("Total Damage received: {0}", "Damage received: {0}", static member => Points(member.damageHp)),
        new("Total HP Healed: {0}", "HP Healed: {0}", static member => Points(member.healedHp)),
        new("Total Starting Crews: {0}", "", static member => One(!member.isAndroid)),
        new("Total Crews Lost: {0}", "", static member => One(member is { isAndroid: false, isDead: true })),
        new("", "Is Dead: {0}", static member => One(member.isDead), IsFlag: true),
        new("", "Is Android: {0}", static member => One(member.isAndroid), IsFlag: true),
        new("Total Active Collection Crews: {0}", "Collection Active: {0}", static member => One(member.isInActiveCollection),
            IsFlag: true),
        new("Total Android Crews: {0}", "", static member => One(member.isAndroid)),
        new("Total Androids Lost: {0}", "", static member => One(member is { isAndroid: true, isDead: true })),
        new("Total Abilities Triggered: {0}", "Ability Triggered: {0}", static member => One(member.abilityTriggered), IsFlag: true),
        new("Total Teleports: {0}", "Teleports: {0}", static member => member.teleports),
        new("", "Repaired: {0}", static member => Points(member.repairedHp)),
    ];

    private static readonly ReportCount<ShipReport.ModuleReport>[] modules =
    [
        new("Total Starting Modules: {0}", "", static _ => 1),
        new("Total Damage received: {0}", "", static module => Points(module.damageHp)),
        new("Total Destroyed: {0}", "", static module => One(module.isDestroyed)),
    ];

    private static readonly ReportCount<ShipReport.CraftReport>[] crafts =
    [
        new("Total Starting Crafts: {0}", "", static _ => 1),
        new("", "Damage received: {0}", static craft => Points(craft.damageHp)),
        new("Total Destroyed: {0}", "Destroyed: {0}", static craft => One(craft.isDestroyed), IsFlag: true),
        new("Total Damage received: {0}", "", static craft => Points(craft.damageHp)),
        new("Total Attacks: {0}", "Attacks: {0}", static craft => craft.attacks),
    ];

    private static readonly ReportCount<ShipReport.MissileReport>[] missiles =
    [
        new("Total Target Hits: {0}", "", static shot => One(shot.hitTarget)),
        new("Total Shield Hits: {0}", "", static shot => One(shot.hitShield)),
        new("Total Misses: {0}", "", static shot => One(shot.missed)),
        new("Total Shot By Rooms: {0}", "", static shot => One(shot is { originalCraftId: 0, originalRoomId: not 0 })),
        new("Total Shot By Crafts: {0}", "", static shot => One(shot.originalCraftId != 0)),
    ];

    private static readonly ReportCount<ShipReport.ItemReport>[] items =
    [
        new("Total Android Types: {0}", "", static item => One(item.itemType == ItemType.Android && !IsModule(item))),
        new("Total Craft Types: {0}", "", static item => One(item.itemType == ItemType.Craft && !IsModule(item))),
        new("Total Missile Types: {0}", "", static item => One(item.itemType == ItemType.Missile && !IsModule(item))),
        new("Total Module Types: {0}", "", static item => One(IsModule(item))),
        new("", "Amount Deployed: {0}", static item => item.quantityDeployed),
        new("", "Amount Consumed/Destroyed: {0}", static item => item.quantityUsed),
    ];

    public static string Headline(ShipReport ship) => ReportCount<ShipReport>.Tell(ships, ship)
        + (ship.escapeHp > 0 ? "\n" + "Hull lost by the failed escape: {0}".Translate(Points(ship.escapeHp).Written("0.#")) : "")
        + (ship.stationDealtHp > 0 ? "\n" + "Damage done by its starbase: {0}".Translate(Points(ship.stationDealtHp).Written("0.#")) : "");

    public static ReportLine[] Of(ShipReport ship, ShipReport other)
    {
        double most = Points(Deeds(ship).Concat(Deeds(other)).Append(0).Max());
        ReportLine[] lines =
        [
            .. Part(0, "Rooms", ship.roomReports.Values, rooms, room => new(0, room.roomName, "", IsOut: room.isDestroyed)
            {
                Sprite = Lookups.Current.Find<RoomDesign>(room.roomDesignId)?.LogoSprite, Dealt = Points(Shot(ship, room)), Most = most,
            }),
            .. Part(1, "Crew", ship.characterReports.Values, crew, member => new(1, member.characterName, "", IsOut: member.isDead)
            {
                Sprite = Lookups.Current.Find<CharacterDesign>(member.characterDesignId)?.CharacterParts.FirstOrDefault()?.StandardSprite,
                Dealt = Points(member.dealtHp), Most = most,
            }),
            .. Part(2, "Modules", ship.moduleReports.Values, modules, null),
            .. Part(3, "Crafts", ship.craftReports.Values, crafts, static craft => new(3, craft.craftName, "", IsOut: craft.isDestroyed)),
            .. Part(4, "Shots", ship.missileReports.Values, missiles, null),
            .. Part(5, "Items", ship.itemReports.Values.Where(static item => IsModule(item) || item.quantityUsed > 0), items,
                static item => new(5, item.ItemDesign?.ItemDesignName ?? "", "") { Sprite = item.ItemDesign?.ImageSprite }),
        ];
        return [.. lines.Select(static (line, place) => line with { Place = place })];
    }

    private static IEnumerable<ReportLine> Part<T>(int part, string title, IEnumerable<T> reports, ReportCount<T>[] counts,
        Func<T, ReportLine>? entry)
    {
        T[] all = [.. reports];
        yield return new(part, title.Translate(), ReportCount<T>.TellTotals(counts, all), IsHeading: true);
        if (entry == null) yield break;
        foreach (T one in all) yield return entry(one) with { Info = ReportCount<T>.Tell(counts, one) };
    }

    private static IEnumerable<double> Deeds(ShipReport ship) => ship.roomReports.Values.Select(room => Shot(ship, room))
        .Concat(ship.characterReports.Values.Select(static member => member.dealtHp));

    /// <summary>What its shots have done, and those of the crafts that it has launched.</summary>
    private static double Shot(ShipReport ship, ShipReport.RoomReport room) => ship.missileReports.Values.Where(shot =>
        (shot.originalCraftId == 0 ? shot.originalRoomId : ship.craftReports.GetValueOrDefault(shot.originalCraftId)?.originalRoomId)
            == room.roomId).Sum(static shot => shot.dealtHp);

    private static bool IsModule(ShipReport.ItemReport item) => item.itemSubType == ItemSubType.Module;
    private static double One(bool isSo) => isSo ? 1 : 0;

    /// <summary>As the ship's plate shows them. The battle counts hundredths.</summary>
    private static double Points(double hundredths) => hundredths / 100;
}
