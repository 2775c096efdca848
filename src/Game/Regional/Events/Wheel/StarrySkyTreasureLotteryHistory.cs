using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>What the player has won on the wheel, the last first.</summary>
public sealed class StarrySkyTreasureLotteryHistory : ActivityReply<StarrySkyTreasureList<StarrySkyTreasureLotteryHistoryDesign>>;

public sealed class StarrySkyTreasureLotteryHistoryDesign : RewardRecord
{
    /// <summary>Shown as it is.</summary>
    public string? RewardDate { get; set; }

    /// <summary>"1" and "2" for great prizes.</summary>
    public string? Background { get; set; }
}

/// <summary>What several of the wheel's pages have in their message.</summary>
public sealed class StarrySkyTreasureList<T>
{
    public string? ServerTime { get; set; }
    public T[] Data { get; set; } = [];
}
