/*
 * Lists the prizes with their chances, shaded in pairs: places 0 and 1 are, 2 and 3 aren't, 4 and
 * 5 are again.
 */
namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>How likely each prize is.</summary>
public sealed class StarrySkyTreasureLotteryProbabilityPanel : WheelListPanel
{
    protected override IEnumerable<WheelLine> Lines =>
        (Activities.starrySkyTreasureLotteryProbability?.Msg?.Data ?? [])
            .Select(static (prize, place) => new WheelLine(prize, prize.Probability) { IsShaded = place % 4 < 2 });
}
