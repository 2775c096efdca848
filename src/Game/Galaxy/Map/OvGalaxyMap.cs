namespace Orvane.Game.Galaxy.Map;

/// <summary>The star systems, links and markers of the galaxy as the player knows them.</summary>
public sealed class OvGalaxyMap;
