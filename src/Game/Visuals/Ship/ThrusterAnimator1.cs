namespace Orvane.Game.Visuals.Ship;

/// <summary>The flame of a thruster in a menu.</summary>
public sealed class ThrusterAnimator1 : Component;
