using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;

namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>The chosen item, and what the player can do with it.</summary>
public sealed partial class EquipmentPage
{
    public Image equipItemProfileImage = null!;
    public Text equipItemNameText = null!, equipItemTypeText = null!, equipItemDescriptionText = null!, equipButtonText = null!;
    public SceneObject equipItemStatsPanel = null!;
    public Button equipButton = null!, upgradeButton = null!;
    public Template equipmentStatsTemplate = null!;

    private OvItem? selectedItem;

    private static CharacterManager Requests => CharacterManager.Instance;

    public void UpdateSelectedItemInfo()
    {
        equipItemProfileImage.Object.Active = selectedItem != null;
        if (selectedItem is not { ItemDesign: { } design } item || Member is not { } member)
        {
            equipItemNameText.Value = "No Item Selected".Translate();
            equipItemNameText.Color = Color.White;
            equipItemTypeText.Value = "";
            equipItemDescriptionText.Value = "";
            equipButtonText.Value = "Equip".Translate();
            upgradeButton.Object.Active = My.Place.Facilities.Improves;
            equipButton.Interactable = upgradeButton.Interactable = false;
            ShowStats([]);
            return;
        }
        equipItemProfileImage.SetPicture(design.LogoSprite ?? design.ImageSprite);
        equipItemNameText.Value = design.ItemDesignName;
        equipItemNameText.Color = design.Rarity.RarityColor();
        equipItemTypeText.Value = design.ItemSubType.ToReadableString().Translate();
        equipItemDescriptionText.Value = design.ItemDesignDescription;
        upgradeButton.Object.Active = upgradeButton.Interactable = design.CanUpgrade && My.Place.Facilities.Improves;
        equipButton.Object.Active = !member.IsBorrowedCrew;
        bool isWorn = member.IsWearingItem(item.ItemId);
        equipButton.Interactable = isWorn || item.QuantityAvailable > 0;
        equipButtonText.Value = ItemManager.WearTitle(design.ItemSubType, isWorn);
        ShowStats([(design.EnhancementType, design.EnhancementValue), (item.BonusEnhancementType, item.BonusEnhancementValue)]);

        void ShowStats(IEnumerable<(EnhancementType, double)> stats) =>
            equipmentStatsTemplate.Fill(equipItemStatsPanel, stats.Where(static stat => stat.Item1 != EnhancementType.None),
                (EquipmentStats line, (EnhancementType Type, double Value) stat) =>
                    line.UpdateUI(stat.Type, EquipmentStats.ValueOf(selectedItem!.ItemDesign!, stat.Type, stat.Value), isBonus: false));
    }

    /// <summary>Puts the chosen item on, or takes it off. What is chosen meanwhile doesn't matter.</summary>
    public void EquipButtonClicked()
    {
        SoundManager.Instance.PlaySound("Arm.ogg");
        if (selectedItem is not { } item || Member is not { } member) return;
        // The second half of a double click would undo the first.
        Stage.Pointer.SpendClick();
        equipButton.Interactable = false;
        bool isWorn = member.IsWearingItem(item.ItemId);
        equipButtonText.Value = (isWorn ? "Removing..." : "Equipping...").Translate();
        Action<int, int, Action<Outcome>?> request = isWorn ? Requests.RemoveItem : Requests.WearItem;
        request(member.CharacterId, item.ItemId, ended => ApplyEquipment(ended, member,
            isWorn ? member.EquippedItems.FindAll(worn => worn.ItemId != item.ItemId) : member.GearWith(item)));
    }

    public void UnequipAllItems()
    {
        SoundManager.Instance.PlaySound("Arm.ogg");
        if (Member is not { } member) return;
        unequipAllButton.Interactable = false;
        Requests.RemoveAllItems(member.CharacterId, ended => ApplyEquipment(ended, member, []));
    }

    /// <summary>Shows what can be made of the chosen item.</summary>
    public void ItemUpgradeButtonClicked()
    {
        if (selectedItem is not { } item || ItemOptionsMenuPanel.Open(item) is not { } options) return;
        options.hasOnePage = true;
        options.upgradeEndAction = ListAgain;
        options.ShowUpgradePanel();
    }

    /// <summary>The server agrees. The member aboard changes, also when the menu has been closed.</summary>
    private void ApplyEquipment(Outcome ended, OvCharacter member, List<OvItem> worn)
    {
        if (ended.Succeeded)
        {
            if (listsAllAgain) currentItemTypeSelected = ItemSubType.None;
            member.EquippedItems = worn;
            return;
        }
        AlertController.ShowFailure(ended);
        if (!this.Exists()) return;
        UpdateCrewEquipSlots();
        UpdateSelectedItemInfo();
    }
}
