using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>Prizes that wait until the player takes them aboard.</summary>
public sealed class StarrySkyTreasureLotteryTemporaryWarehouse
    : ActivityReply<StarrySkyTreasureList<StarrySkyTreasureLotteryTemporaryWarehouseDesign>>;

public sealed class StarrySkyTreasureLotteryTemporaryWarehouseDesign : RewardRecord
{
    public string? RewardID { get; set; }
}

/// <summary>The prizes are aboard. Which ones, their list tells when it is asked for again.</summary>
public sealed class StarrySkyTreasureLotteryTemporaryWarehouseReward
    : ActivityReply<StarrySkyTreasureList<StarrySkyTreasureLotteryTemporaryWarehouseDesign>>;
