/*
 * Keeps the wheel's prizes and the results of draws for the player. RequestStarrySkyTreasureData
 * loads the prizes into starrySkyTreasureRewardInfo; later replies to draws and refreshes are
 * merged into that same record through Getconfig. Until it is loaded, those merges find no prize
 * and change nothing on the wheel.
 */
using Orvane.Game.Regional.Events.Wheel;

namespace Orvane.Game.Regional.LiveOps;

/// <summary>What the prize wheel holds for the player, and what it has brought.</summary>
public sealed partial class ActivityManager
{
    public StarrySkyTreasureRewardInfo? starrySkyTreasureRewardInfo { get; private set; }
    public StarrySkyTreasureLotteryDrawInfo? starrySkyTreasureLotteryDrawInfo { get; private set; }
    public StarrySkyTreasureLotteryHistory? starrySkyTreasureLotteryHistory { get; private set; }
    public StarrySkyTreasureLotteryProbability? starrySkyTreasureLotteryProbability { get; private set; }
    public StarrySkyTreasureLotteryTemporaryWarehouse? starrySkyTreasureLotteryTemporaryWarehouse { get; private set; }

    /// <summary>
    /// Unlike the requests for other activities, this one sets no mark in _activityDataIsUptoDate.
    /// </summary>
    public void RequestStarrySkyTreasureData(Action<bool>? del) => Fetch<StarrySkyTreasureRewardInfo>(
        static done => ActivityService.Instance.RequestStarrySkyTreasureData(0, "/php/prizewheel/PrizeWheel-GetCurRewardDesigns.php", done),
        UpdateStarrySkyTreasureRewardInfo, del);

    public void UpdateStarrySkyTreasureRewardInfo(StarrySkyTreasureRewardInfo info) => starrySkyTreasureRewardInfo = info;
    public void UpdateStarrySkyTreasureLotteryHistory(StarrySkyTreasureLotteryHistory info) => starrySkyTreasureLotteryHistory = info;
    public void UpdateStarrySkyTreasureLotteryProbability(StarrySkyTreasureLotteryProbability info) =>
        starrySkyTreasureLotteryProbability = info;

    public void UpdateStarrySkyTreasureLotteryTemporaryWarehouse(StarrySkyTreasureLotteryTemporaryWarehouse info) =>
        starrySkyTreasureLotteryTemporaryWarehouse = info;

    /// <summary>What the player has won, and what the wheel holds now.</summary>
    public void UpdateStarrySkyTreasureLotteryDrawInfo(StarrySkyTreasureLotteryDrawInfo info)
    {
        // The last draw is kept whole, even when the wheel's prizes aren't loaded.
        starrySkyTreasureLotteryDrawInfo = info;
        // The count is overwritten, not added to: a reply that says 3 for a prize leaves it at 3.
        foreach (StarrySkyTreasureRewardDesign won in info.Msg?.Data?.RewardDesigns ?? [])
            Getconfig(won.PrizeWheelRewardDesignID)?.RewardedNum = won.RewardedNum;
        // A reply without Data sets the wheel's DrawInfo to null.
        starrySkyTreasureRewardInfo?.Msg?.DrawInfo = info.Msg?.Data?.DrawInfo;
    }

    /// <summary>The wheel has new prizes in the place of those that are gone.</summary>
    public void UpdateStarrySkyTreasureLotteryRefreshReward(StarrySkyTreasureLotteryDrawInfo info)
    {
        foreach (StarrySkyTreasureRewardDesign next in info.Msg?.Data?.RefreshReward ?? [])
        {
            // A prize that isn't on the loaded wheel is skipped, not added.
            if (Getconfig(next.PrizeWheelRewardDesignID) is not { } prize) continue;
            // The new prize moves into the existing object under the same id, so references to it
            // stay valid. RewardedNum has to change along with the limit, because the count of the
            // prize before it doesn't apply to the new one.
            prize.RewardString = next.RewardString;
            prize.LimitRewardNum = next.LimitRewardNum;
            prize.RewardedNum = next.RewardedNum;
        }
    }

    /// <summary>The prize of that id on the wheel.</summary>
    public StarrySkyTreasureRewardDesign? Getconfig(string? id) =>
        starrySkyTreasureRewardInfo?.Msg?.Data.Values.FirstOrDefault(prize => prize.PrizeWheelRewardDesignID == id);
}
