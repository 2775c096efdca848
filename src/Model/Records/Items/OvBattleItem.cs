using Orvane.Model.Shared.BattleReports;

namespace Orvane.Model.Records.Items;

/// <summary>A stack on a ship inside a battle.</summary>
[Wire("Item")]
public sealed partial class OvBattleItem : OvItem
{
    private BattleReport.ShipReport.ItemReport? report;

    /// <summary>What is used of the stack is counted here; null before the battle.</summary>
    public BattleReport.ShipReport.ItemReport? ItemReport =>
        report ??= Lookups.Current.CurrentBattleReport?.GetItemReportByItemId(ShipId, ItemId);
}
