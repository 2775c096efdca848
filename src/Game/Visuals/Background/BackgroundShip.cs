namespace Orvane.Game.Visuals.Background;

/// <summary>Another player's ship that passes by, and may say something.</summary>
public sealed class BackgroundShip : Component;
