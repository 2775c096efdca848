using Orvane.Game.Regional.LiveOps;
using Orvane.Model.Rules;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>What the sphere can bring, counted from 1. What it brings when it is ripe for the first time stands for it.</summary>
public sealed record SphereElement(int Number, OvResourceGroup? Reward)
{
    /// <summary>The player's element; 0 before they have chosen.</summary>
    public static int Chosen => ActivityManager.Instance.dysonSphereInfo?.Msg?.Info?.LuckyElements ?? 0;

    public static SphereElement[] All => [.. Enumerable.Range(1, SphereRules.Elements)
        .Select(static number =>
            new SphereElement(number, ActivityManager.Instance.dysonSphereData?.GetConfigByLev(1)?.RipeRewards(number).FirstOrDefault()))];

    /// <summary>Where a task has a reward for each element, the player gets theirs, and what comes after them.</summary>
    /// <param name="element">From 1. Before the choice, only what comes after them is shown.</param>
    public static OvResourceGroup[] RewardsFor(OvResourceGroup[] rewards, int element) =>
        rewards.Length < SphereRules.Elements
            ? rewards : [.. rewards.Where((_, place) => place == element - 1 || place >= SphereRules.Elements)];
}
