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
