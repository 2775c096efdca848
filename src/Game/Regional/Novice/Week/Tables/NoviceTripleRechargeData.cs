using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>What the first purchase brings, on three days.</summary>
public sealed class NoviceTripleRechargeData : ActivityTable<TripleRechargeDesign>;

public sealed class TripleRechargeDesign : ActivityEntry
{
    public string? Reg7TripleDesignID { get; set; }
}
