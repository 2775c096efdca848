namespace Orvane.Game.Home.Items.Options;

/// <summary>All that the player can do with an item of theirs.</summary>
[Template("ItemOptionsMenuPanelWithStat")]
public sealed class ItemOptionsMenuPanel : ItemInfoMenuPanel
{
    /// <summary>Runs after each upgrade.</summary>
    public Action? upgradeEndAction;

    public void ShowUpgradePanel() => Pending.Note();

    /// <summary>The player has dropped the item on a crew member: offers to use it there.</summary>
    public void ShowItemUseWithTarget(OvCharacter target) => Pending.Note();

    /// <summary>Only as long as there is something to give away.</summary>
    public void UpdateGiftButton() => Pending.Note();

    public void HideButtonsPanel() => Pending.Note();
}
