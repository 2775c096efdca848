namespace Orvane.Game.Regional.Events.DysonSphere;

/// <summary>All that a level brings.</summary>
public sealed record SphereHarvest(int Level, OvResourceGroup[] Growth, OvResourceGroup[] Harvest);
