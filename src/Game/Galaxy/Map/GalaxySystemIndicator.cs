namespace Orvane.Game.Galaxy.Map;

/// <summary>The base of what gathers around a star system on the map.</summary>
public abstract class GalaxySystemIndicator : Component;
