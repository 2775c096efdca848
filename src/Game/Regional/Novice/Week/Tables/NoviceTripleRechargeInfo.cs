using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

public sealed class NoviceTripleRechargeInfo : ActivityReply<NoviceTripleRechargeInfoMessage>;

public sealed class NoviceTripleRechargeInfoMessage
{
    public TripleRechargeInfo[] info { get; set; } = [];
}

public sealed class TripleRechargeInfo
{
    public int Reg7TripleDesignID { get; set; }

    /// <summary>1 when the reward waits, 2 before, 3 when the player has it.</summary>
    public int state { get; set; }
}
