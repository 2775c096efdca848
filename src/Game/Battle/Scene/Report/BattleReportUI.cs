using Orvane.Game.Home.Rooms.Ships;

namespace Orvane.Game.Battle.Scene.Report;

/// <summary>What a battle was like in numbers, for either ship.</summary>
public sealed class BattleReportUI : MenuPanel<BattleReport>
{
    private Text attackingShipText = null!, defendingShipText = null!;
    private ScrollList attackingShipList = null!, defendingShipList = null!;

    protected override BattleReport Sample
    {
        get
        {
            string ship = ShipManager.Instance.PlayerShip.Serialize();
            return new(new OvBattle { AttackingShipName = "Heron", AttackingShipXml = ship, DefendingShipName = "Last Word", DefendingShipXml = ship });
        }
    }

    public override void ShowMenu()
    {
        ReportBlock attacker = ShipReportBlocks.Of(Subject.attackingShipReport);
        ReportBlock defender = ShipReportBlocks.Of(Subject.defendingShipReport);
        attackingShipText.Value = attacker.Title;
        defendingShipText.Value = defender.Title;
        Show(attackingShipList, attacker);
        Show(defendingShipList, defender);
        base.ShowMenu();
    }

    private static void Show(ScrollList list, ReportBlock ship) => list.Show(ship.Lines(), line =>
    {
        if (line.Block is not { } block) return;
        SoundManager.Click();
        block.IsOpen = !block.IsOpen;
        Show(list, ship);
    });
}
