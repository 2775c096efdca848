using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>What the report tells of a ship, line by line.</summary>
public static class ShipReportBlocks
{
    private static readonly ReportValue<ShipReport>[] ship =
    [
        new("Total Hull Damage received: {0}", null, ship => Points(ship.hullDamage)),
        new("Total Shield Damage received: {0}", null, ship => Points(ship.shieldDamage)),
        new("Total Missiles Dodged: {0}", null, ship => ship.missileDodges),
        new("Cloaks Activated: {0}", null, ship => ship.cloakCount),
        new("Manual Commands Issued: {0}", null, ship => ship.manualCommandCount),
    ];

    private static readonly ReportValue<ShipReport.RoomReport>[] rooms =
    [
        new("Total Damage received: {0}", "Damage received: {0}", room => Points(room.damageHp)),
        new("Total HP Repaired: {0}", "HP Repaired: {0}", room => Points(room.repairedHp)),
        new("Total Rooms Destroyed: {0}", "Room Destroyed: {0}", room => room.isDestroyed),
        new("Total EMP Duration(Frames): {0}", "EMP Duration(Frames): {0}", room => room.empDuration),
        new("Total Shots Fired: {0}", "Shots Fired: {0}", room => room.shotsFired),
        new("Total Missiles Fired: {0}", "Missiles Fired: {0}", room => room.missilesDeployed),
        new("Total Crafts Launched: {0}", "Crafts Launched: {0}", room => room.craftsDeployed),
        new("Total Androids Deployed: {0}", "Androids Deployed: {0}", room => room.androidsDeployed),
        new("Total Charges Fired: {0}", "Charges Fired: {0}", room => room.chargesUsed),
        new("Total Activations: {0}", "Activations: {0}", room => room.activations),
        new(null, "Starting Modules: {0}", room => room.startingModules),
        new(null, "Modules Lost: {0}", room => room.startingModules - room.remainingModules),
    ];

    private static readonly ReportValue<ShipReport.CharacterReport>[] crew =
    [
        new("Total Damage received: {0}", "Damage received: {0}", member => Points(member.damageHp)),
        new("Total HP Healed: {0}", "HP Healed: {0}", member => Points(member.healedHp)),
        new("Total Starting Crews: {0}", null, member => !member.isAndroid),
        new("Total Crews Lost: {0}", null, member => member is { isAndroid: false, isDead: true }),
        new(null, "Is Dead: {0}", member => member.isDead),
        new(null, "Is Android: {0}", member => member.isAndroid),
        new("Total Active Collection Crews: {0}", "Collection Active: {0}", member => member.isInActiveCollection),
        new("Total Android Crews: {0}", null, member => member.isAndroid),
        new("Total Androids Lost: {0}", null, member => member is { isAndroid: true, isDead: true }),
        new("Total Abilities Triggered: {0}", "Ability Triggered: {0}", member => member.abilityTriggered),
        new("Total Teleports: {0}", "Teleports: {0}", member => member.teleports),
    ];

    private static readonly ReportValue<ShipReport.ModuleReport>[] modules =
    [
        new("Total Starting Modules: {0}", null, _ => 1),
        new("Total Damage received: {0}", null, module => Points(module.damageHp)),
        new("Total Destroyed: {0}", null, module => module.isDestroyed),
    ];

    private static readonly ReportValue<ShipReport.CraftReport>[] crafts =
    [
        new("Total Starting Crafts: {0}", null, _ => 1),
        new(null, "Damage received: {0}", craft => Points(craft.damageHp)),
        new("Total Destroyed: {0}", "Destroyed: {0}", craft => craft.isDestroyed),
        new("Total Damage received: {0}", null, craft => Points(craft.damageHp)),
        new("Total Attacks: {0}", "Attacks: {0}", craft => craft.attacks),
    ];

    private static readonly ReportValue<ShipReport.MissileReport>[] missiles =
    [
        new("Total Target Hits: {0}", null, missile => missile.hitTarget),
        new("Total Shield Hits: {0}", null, missile => missile.hitShield),
        new("Total Misses: {0}", null, missile => missile.missed),
        new("Total Shot By Rooms: {0}", null, missile => missile.originalCraftId == 0 && missile.originalRoomId != 0),
        new("Total Shot By Crafts: {0}", null, missile => missile.originalCraftId != 0),
    ];

    private static readonly ReportValue<ShipReport.ItemReport>[] items =
    [
        new("Total Android Types: {0}", null, item => !IsModule(item) && item.ItemDesign?.ItemType == ItemType.Android),
        new("Total Craft Types: {0}", null, item => !IsModule(item) && item.ItemDesign?.ItemType == ItemType.Craft),
        new("Total Missile Types: {0}", null, item => !IsModule(item) && item.ItemDesign?.ItemType == ItemType.Missile),
        new("Total Module Types: {0}", null, item => IsModule(item)),
        new(null, "Amount Deployed: {0}", item => item.quantityDeployed),
        new(null, "Amount Consumed/Destroyed: {0}", item => item.quantityUsed),
    ];

    public static ReportBlock Of(ShipReport report) =>
        ReportValue<ShipReport>.Section("{0} Report".Translate(report.shipName), [report], ship) with
        {
            Parts =
            [
                ReportValue<ShipReport.RoomReport>.Section("Rooms".Translate(), [.. report.roomReports.Values], rooms,
                    room => room.roomName),
                ReportValue<ShipReport.CharacterReport>.Section("Crew".Translate(), [.. report.characterReports.Values], crew,
                    member => member.characterName),
                ReportValue<ShipReport.ModuleReport>.Section("Modules".Translate(), [.. report.moduleReports.Values], modules),
                ReportValue<ShipReport.CraftReport>.Section("Crafts".Translate(), [.. report.craftReports.Values],
                    crafts, craft => craft.craftName),
                ReportValue<ShipReport.MissileReport>.Section("Missiles".Translate(), [.. report.missileReports.Values], missiles),
                ReportValue<ShipReport.ItemReport>.Section("Items".Translate(),
                    [.. report.itemReports.Values.Where(item => IsModule(item) || item.quantityUsed > 0)], items,
                    item => item.ItemDesign?.ItemDesignName ?? ""),
            ],
        };

    /// <summary>As the ship's plate shows them. The battle counts hundredths.</summary>
    private static double Points(double hundredths) => Math.Round(hundredths / 100, 1);

    /// <summary>Modules count even when none was used up.</summary>
    private static bool IsModule(ShipReport.ItemReport item) => item.ItemDesign?.ItemSubType == ItemSubType.Module;
}
