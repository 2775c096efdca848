/*
 * Lists the last draw from its totals, not from its log, and marks prizes with a WaitingNum above
 * 0 as "Left Luggage".
 */
namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>What the player has just won.</summary>
public sealed class StarrySkyTreasureLotteryRewardPanel : WheelListPanel
{
    protected override IEnumerable<WheelLine> Lines =>
        (Activities.starrySkyTreasureLotteryDrawInfo?.Msg?.Data?.RewardedTotal ?? []).Select(static won =>
            new WheelLine(won, won.WaitingNum > 0 ? "Left Luggage".Translate() : null)
            {
                Words = WheelLine.Amount(won.Rewards.FirstOrDefault()),
            });
}
