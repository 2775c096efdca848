namespace Orvane.Game.Home.Rooms.Research;

/// <summary>All that can be researched, and what the player has researched.</summary>
public sealed partial class ResearchManager : DesignManager<ResearchManager>;
