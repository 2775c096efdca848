namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Shows all members of a collection and what it gives.</summary>
public sealed class CollectionDetailPanel : MenuPanel;
