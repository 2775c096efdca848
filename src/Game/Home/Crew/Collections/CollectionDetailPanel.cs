namespace Orvane.Game.Home.Crew.Collections;

/// <summary>Shows all members of a collection and what it gives. Set the design, then update.</summary>
public sealed class CollectionDetailPanel : MenuPanel
{
    public CollectionDesign? collectionDesign;

    /// <summary>If asked for, with how many of the members the player has had.</summary>
    public void UpdateUI(bool includeUnlockedCount) => Pending.Note();
}
