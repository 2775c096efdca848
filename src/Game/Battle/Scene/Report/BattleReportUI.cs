using ShipReport = Orvane.Model.Shared.BattleReports.BattleReport.ShipReport;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>Who did what in a battle, for either ship.</summary>
public sealed class BattleReportUI : MenuPanel<KeptReport>
{
    private ShipReportUI attackingShipReportUI = null!, defendingShipReportUI = null!;

    /// <summary>The player's ship against one like it.</summary>
    protected override KeptReport Sample
    {
        get
        {
            string ship = My.Ship.Serialize();
            BattleReport report = new(new OvBattle
            {
                AttackingShipName = "Heron",
                AttackingShipXml = ship,
                DefendingShipName = "Last Word",
                DefendingShipXml = ship,
            });
            Imagine(report.attackingShipReport, 700);
            Imagine(report.defendingShipReport, 400);
            return new(report);
        }
    }

    public override void ShowMenu()
    {
        attackingShipReportUI.InitializeShipReport(Subject.Report.attackingShipReport, Subject.AttackersLines);
        defendingShipReportUI.InitializeShipReport(Subject.Report.defendingShipReport, Subject.DefendersLines);
        base.ShowMenu();
    }

    private static void Imagine(ShipReport ship, double most)
    {
        ship.hullDamage = 2 * most;
        ship.shieldDamage = 3 * most;
        ship.manualCommandCount = (int)most / 50;
        foreach (ShipReport.RoomReport room in ship.roomReports.Values.Where(static room => room.roomCategory == (int)CategoryType.Weapon))
        {
            ship.missileReports[room.roomId] = new() { originalRoomId = room.roomId, dealtHp = most };
            room.damageHp = most / 3;
            room.isDestroyed = most > 500;
            most /= 2;
        }
        foreach (ShipReport.CharacterReport member in ship.characterReports.Values.Take(2)) member.repairedHp = most /= 2;
    }
}
