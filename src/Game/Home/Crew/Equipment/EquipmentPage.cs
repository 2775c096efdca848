using Orvane.Game.Entities.Crew;

namespace Orvane.Game.Home.Crew.Equipment;

/// <summary>What a crew member wears, and what of the ship's things they could.</summary>
public sealed partial class EquipmentPage : Component
{
    public EquipmentSlot[] slots = [];
    public Button unequipAllButton = null!;

    /// <summary>Runs when the member has put something on or taken it off, or one of their things has become better. It shows the page again.</summary>
    public Action? Changed;

    private CharacterEntity? crew;

    private OvCharacter? Member => crew?.Character;

    /// <summary>Whoever was shown keeps the filters that the player has set for them.</summary>
    public void Show(CharacterEntity member)
    {
        if (crew != member)
        {
            crew = member;
            currentItemTypeSelected = ItemSubType.None;
            selectedItem = null;
        }
        RefreshUI();
    }

    public void RefreshUI()
    {
        UpdateCrewEquipSlots();
        ItemTypeSelected(currentItemTypeSelected);
    }

    public void UpdateCrewEquipSlots()
    {
        if (Member is not { } member) return;
        unequipAllButton.Interactable = !member.IsBorrowedCrew && member.EquippedItems.Count > 0;
        foreach (EquipmentSlot slot in slots) slot.CheckInventorySlotDisplay(member);
    }

    /// <summary>Shows what could be worn there, what is there first.</summary>
    public void CrewSlotSelected(ItemSubType kind)
    {
        SoundManager.Click();
        selectedItem = Member?.GetFirstEquippedItemOfItemSubType(kind);
        ItemTypeSelected(kind);
    }

    protected override void Start() => equipFilterPanel.cellClickedDelegate += EnhancementTypeSelected;

    protected override void OnDestroy() => equipFilterPanel.cellClickedDelegate -= EnhancementTypeSelected;
}
