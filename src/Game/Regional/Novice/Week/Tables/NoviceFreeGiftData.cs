using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>Gifts whose price comes back after some days.</summary>
public sealed class NoviceFreeGiftData : ActivityTable<FreeGiftDesign>;

public sealed class FreeGiftDesign : ActivityEntry
{
    public string? Reg7ZeroGiftDesignID { get; set; }
    public int Price { get; set; }
    public int returnDay { get; set; }

    /// <summary>Empty until the player has bought it.</summary>
    public string purchasedDate { get; set; } = "";
}

public sealed class NoviceFreeGiftInfo : ActivityReply<NoviceFreeGiftMessage>;

public sealed class NoviceFreeGiftMessage
{
    public string? ServerTime { get; set; }
    public Dictionary<string, FreeGiftPack>? rewarded { get; set; }
}

public sealed class FreeGiftPack
{
    public int Reg7ZeroGiftDesignID { get; set; }
    public string purchasedDate { get; set; } = "";
}
