namespace Orvane.Game.Home.Items.Options;

/// <summary>All that the player can do with an item of theirs.</summary>
public sealed class ItemOptionsMenuPanel : ItemInfoMenuPanel
{
    private static readonly PerRun<EquipmentInventoryItem?> cell = new();
    private static readonly PerRun<Action?> afterUpgrade = new();

    /// <summary>The item's cell: set before the panel opens, none while it is closed.</summary>
    public static EquipmentInventoryItem? selectedEquipmentItem { get => cell.Value; set => cell.Value = value; }

    /// <summary>Runs once, after the next upgrade.</summary>
    public static Action? upgradeEndAction { get => afterUpgrade.Value; set => afterUpgrade.Value = value; }

    public void ShowUpgradePanel() => Pending.Note();

    /// <summary>The player has dropped the item on a crew member: offers to use it there.</summary>
    public void ShowItemUseWithTarget(OvCharacter target) => Pending.Note();

    /// <summary>Only as long as there is something to give away.</summary>
    public void UpdateGiftButton() => Pending.Note();

    public void HideButtonsPanel() => Pending.Note();
}
