using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Records.Items;

/// <summary>A stack on a ship inside a battle.</summary>
[Wire("Item")]
public sealed class OvBattleItem : OvItem, ItemInterface, ItemManagementInterface
{
    private BattleReport.ShipReport.ItemReport? report;

    /// <summary>What is used of the stack is counted here; null before the battle.</summary>
    public BattleReport.ShipReport.ItemReport? ItemReport =>
        report ??= Lookups.Current.CurrentBattleReport?.GetItemReportByItemId(ShipId, ItemId);

    public OvShip? OvShip => Lookups.Current.CurrentBattle?.GetBattleShipForID(ShipId);
    public bool CanBeWorn => ItemDesign?.IsGear ?? false;

    /// <summary>Below 0 when more are in use than there are. As a plain item, the stack answers its whole quantity.</summary>
    public new int QuantityAvailable => Quantity - UsedOn(OvShip);
}
