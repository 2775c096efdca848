/*
 * Describes the reply about the gifts, with the date of purchase for each.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

public sealed class NoviceFreeGiftInfo : ActivityReply<NoviceFreeGiftMessage>;

public sealed class NoviceFreeGiftMessage
{
    public string? ServerTime { get; set; }
    /// <summary>
    /// Null until it is set, so check it before a lookup.
    /// </summary>
    public Dictionary<string, FreeGiftPack>? rewarded { get; set; }
}

public sealed class FreeGiftPack
{
    public int Reg7ZeroGiftDesignID { get; set; }
    public string purchasedDate { get; set; } = "";
}
