using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>What the first purchase brings, on three days.</summary>
public sealed class NoviceTripleRechargeData : ActivityTable<TripleRechargeDesign>;

public sealed class TripleRechargeDesign : ActivityEntry
{
    public string? Reg7TripleDesignID { get; set; }
}
