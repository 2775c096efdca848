namespace Orvane.Game.Galaxy.Effects;

/// <summary>The stars that drift over a ship with a galaxy skin.</summary>
public sealed class GSShipSkinGalaxy : Component;
