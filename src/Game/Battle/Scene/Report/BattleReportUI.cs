namespace Orvane.Game.Battle.Scene.Report;

/// <summary>What a battle was like in numbers, for either ship.</summary>
public sealed class BattleReportUI : MenuPanel<BattleReport>
{
    private ShipReportUI attackingShipReportUI = null!, defendingShipReportUI = null!;

    protected override BattleReport Sample
    {
        get
        {
            string ship = My.Ship.Serialize();
            return new(new OvBattle
            {
                AttackingShipName = "Heron",
                AttackingShipXml = ship,
                DefendingShipName = "Last Word",
                DefendingShipXml = ship,
            });
        }
    }

    public override void ShowMenu()
    {
        attackingShipReportUI.InitializeShipReport(Subject.attackingShipReport);
        defendingShipReportUI.InitializeShipReport(Subject.defendingShipReport);
        base.ShowMenu();
    }
}
