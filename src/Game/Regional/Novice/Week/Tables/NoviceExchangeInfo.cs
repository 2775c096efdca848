/*
 * Describes the reply of the coin shop: the player's info and, by key, what is left of each ware.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

public sealed class NoviceExchangeInfo : ActivityReply<NoviceExchangeInfoMsg>;

public sealed class NoviceExchangeInfoMsg
{
    public string? ServerTime { get; set; }
    public NoviceUserInfo? Info { get; set; }
    public Dictionary<string, NoviceExchangeInfoDesign> rewarded { get; set; } = [];
}

/// <summary>
/// Carries the same id and limit as NoviceExchangeDesign, both as text.
/// </summary>
public sealed class NoviceExchangeInfoDesign
{
    public string? Reg7ShopDesignID { get; set; }
    public string? LimitNum { get; set; }
}
