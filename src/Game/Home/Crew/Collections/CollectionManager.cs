namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Crew members who belong together make each other better; this knows who is aboard with whom.</summary>
public sealed class CollectionManager : DesignManager<CollectionManager>;
