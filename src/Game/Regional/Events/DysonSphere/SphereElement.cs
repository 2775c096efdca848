using Orvane.Game.Regional.LiveOps;

namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>What the sphere can bring, counted from 1. What it brings when it is ripe for the first time stands for it.</summary>
public sealed record SphereElement(int Number, OvResourceGroup? Reward)
{
    public static SphereElement[] All => [.. Enumerable.Range(1, DysonSphereActivityPanel.Elements)
        .Select(static number => new SphereElement(number, ActivityManager.Instance.dysonSphereData?.GetConfigByLev(1)?.RipeRewards(number).FirstOrDefault()))];
}
