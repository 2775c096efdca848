namespace Orvane.Game.Galaxy.Effects;

/// <summary>A number that rises over a room and vanishes.</summary>
public sealed class GSThreeDText : Component;
