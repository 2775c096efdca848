namespace Orvane.Game.Battle.Ship;

/// <summary>What a cloaked ship looks like.</summary>
public sealed class CloakEntity : Component;
