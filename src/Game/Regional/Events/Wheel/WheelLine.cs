using Orvane.Game.Store;

namespace Orvane.Game.Regional.Events.Wheel;

/// <summary>A prize in one of the wheel's lists.</summary>
public sealed record WheelLine(OvResourceGroup? Reward, string Note = "", bool IsGreat = false)
{
    /// <summary>The first reward is the one that is shown.</summary>
    public WheelLine(RewardRecord prize, string? note = null, string? grade = null) : this(prize.Rewards.FirstOrDefault(),
        note ?? "", grade is "1" or "2") { }

    public string Words { get; init; } = Reward == null ? "" : $"{Reward.GetRewardName()} {Amount(Reward)}";

    /// <summary>Its row is darker than others, so that the eye finds its way.</summary>
    public bool IsShaded { get; init; }

    public static string Amount(OvResourceGroup? reward) => reward == null ? "" : "x" + reward.quantity.ToAmountString();
}
