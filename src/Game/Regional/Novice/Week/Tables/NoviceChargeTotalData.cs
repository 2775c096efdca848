using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>What players get for all that they have bought in the seven days.</summary>
public sealed class NoviceChargeTotalData : ActivityTable<ChargeTotalDesign>;

public sealed class ChargeTotalDesign : ActivityEntry
{
    public string? Reg7PurchaseTotalDesignID { get; set; }
    public string? PurchaseGear { get; set; }
    public string? GearType { get; set; }
    public int state { get; set; } = 1;
}
