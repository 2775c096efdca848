namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>How likely each prize is.</summary>
public sealed class StarrySkyTreasureLotteryProbabilityPanel : WheelListPanel
{
    protected override IEnumerable<WheelLine> Lines =>
        (Activities.starrySkyTreasureLotteryProbability?.Msg?.Data ?? []).Select(static prize => new WheelLine(prize, prize.Probability));
}
