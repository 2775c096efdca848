namespace Orvane.Game.Galaxy;

/// <summary>The galaxy: its star systems, the links between them, what the player has explored, and the markers that stand and travel there.</summary>
public sealed partial class GalaxyManager : DesignManager<GalaxyManager>;
