namespace Orvane.Game.Galaxy.Effects;

/// <summary>A text whose dots run while the player waits.</summary>
public sealed class GSAnimateText : Component;
