/*
 * Makes a line of each prize in the history, in the order of the reply, and none before there is a
 * reply.
 */
using Orvane.Game.Store;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>All that the player has won. Great prizes stand out.</summary>
public sealed class StarrySkyTreasureLotteryHistoryPanel : WheelListPanel
{
    /// <summary>
    /// Places count from 0, so the second, fourth and sixth lines are shaded.
    /// </summary>
    protected override IEnumerable<WheelLine> Lines =>
        (Activities.starrySkyTreasureLotteryHistory?.Msg?.Data ?? [])
            .Select(static (won, place) => new WheelLine(won, ActivityDate.Parse(won.RewardDate).WithTime(), won.Background)
            {
                Words = won.Rewards.FirstOrDefault()?.GetRewardName() ?? "", IsShaded = place % 2 == 1,
            });
}
