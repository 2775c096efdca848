namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>Which element is looked at first, and whether the player can choose it.</summary>
public sealed record SphereChoice(int Element, bool CanChoose);
