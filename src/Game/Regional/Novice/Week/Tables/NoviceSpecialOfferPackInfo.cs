using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

public sealed class NoviceSpecialOfferPackInfo : ActivityReply<NoviceSpecialOfferPackMessage>;

public sealed class NoviceSpecialOfferPackMessage
{
    public string? ServerTime { get; set; }
    public SpecialOfferPack[] rewarded { get; set; } = [];
}

public sealed class SpecialOfferPack
{
    public int Reg7SpecialOfferPackDesignID { get; set; }

    /// <summary>1 while it can be bought, 3 when the player has it.</summary>
    public int state { get; set; }
}
