/*
 * Describes the reply about the player's purchases: the total paid, the state of the rewards and
 * the single purchases.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Purchases;

namespace Orvane.Game.Regional.Novice.Week.Tables;

public sealed class NoviceChargeTotalInfo : ActivityReply<NoviceChargeTotalMessage>;

public sealed class NoviceChargeTotalMessage
{
    public string? ServerTime { get; set; }
    public NoviceChargeTotalUserInfo? Info { get; set; }
    /// <summary>
    /// Starts empty, as does the list of purchases, so both can be read before anything is filled
    /// in.
    /// </summary>
    public Dictionary<string, NoviceChargeTotalInfoDesign> rewarded { get; set; } = [];
    public PurchaseRecordPurchase[] recordPurchase { get; set; } = [];
}

/// <summary>
/// The id is a number here but text in ChargeTotalDesign, so one must be converted before the two
/// are matched.
/// </summary>
public sealed class NoviceChargeTotalInfoDesign
{
    public int Reg7PurchaseTotalDesignID { get; set; }

    /// <summary>1 when the reward waits, 2 before, 3 when the player has it.</summary>
    public int state { get; set; }
}

public sealed class NoviceChargeTotalUserInfo
{
    public string? UserId { get; set; }

    /// <summary>All that was paid, in hundredths.</summary>
    public string? TotalPurchase { get; set; }

    public int GearType { get; set; }
}
