/*
 * Switches between the menu's pages by turning one page and one bottom panel on and the others
 * off. The Show methods here go through TurnTo, which adds the click sound; ShowMenu calls
 * ShowPage directly, so the menu opens on the details without one. Details and illustration share
 * detailsPage and differ in what lies below.
 */
namespace Orvane.Game.Home.Crew.Profile;

/// <summary>The menu's pages. Under the first two lie the member's values or, in their place, their story.</summary>
public sealed partial class CharacterMenuPanel
{
    public Button detailsTab = null!, inventoryTab = null!, illustrateTab = null!, mergeTab = null!;
    public SceneObject detailsPage = null!, inventoryPage = null!, mergePage = null!, infoBottomPanel = null!,
        illustrateBottomPanel = null!;

    public void ShowDetailsPanel() => TurnTo(detailsPage, infoBottomPanel, detailsTab);
    public void ShowInventoryPanel() => TurnTo(inventoryPage, infoBottomPanel, inventoryTab);
    public void ShowIllustratePanel() => TurnTo(detailsPage, illustrateBottomPanel, illustrateTab);

    /// <summary>What lay below stays.</summary>
    public void ShowMergePanel() => TurnTo(mergePage, infoBottomPanel.Active ? infoBottomPanel : illustrateBottomPanel, mergeTab);

    private void TurnTo(SceneObject page, SceneObject bottom, Button tab)
    {
        SoundManager.Click();
        ShowPage(page, bottom, tab);
    }

    private void ShowPage(SceneObject page, SceneObject bottom, Button tab)
    {
        foreach (SceneObject other in (ReadOnlySpan<SceneObject>)[detailsPage, inventoryPage, mergePage]) other.Active = other == page;
        foreach (SceneObject other in (ReadOnlySpan<SceneObject>)[infoBottomPanel, illustrateBottomPanel]) other.Active = other == bottom;
        // Exactly the open tab can't be pressed; after ShowMergePanel that is mergeTab, whichever
        // bottom panel was kept.
        foreach (Button other in (ReadOnlySpan<Button>)[detailsTab, inventoryTab, illustrateTab, mergeTab])
            other.Interactable = other != tab;
    }
}
