namespace Orvane.Game.Galaxy.Map;

/// <summary>A ship on the map: the player's, or one that travels by itself.</summary>
public sealed class GalaxyShipEntity : Component;
