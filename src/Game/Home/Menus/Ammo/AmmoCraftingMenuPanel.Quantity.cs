/*
 * Runs one slider dialog for two questions: how many of an item to make now, and how many the
 * target queue should hold. Each opener works out a start and a maximum for AskQuantity, which
 * keeps the mode and the item. QuantityConfirmButtonClicked picks CraftItem or
 * ConfirmTargetRearmQuantity by them, so AskQuantity must have run before it.
 */
namespace Orvane.Game.Home.Menus.Ammo;

/// <summary>Asks how many: to make now, or to have always.</summary>
public sealed partial class AmmoCraftingMenuPanel
{
    public SceneObject quantityPanel = null!;
    public Text quantityTitleText = null!, quantityText = null!;
    public Image quantityIcon = null!;
    public Slider quantitySlider = null!;
    public Button quantityConfirmButton = null!;

    private QuantityQueueMode currentQueueMode;
    private OvItem? selectedItem;

    public void ShowCraftingQuantityPanel(OvItem item)
    {
        int space = item.ItemDesign!.ItemSpace;
        // Only whole items count: 10 free with a size of 3 allows 3. A size of 0 allows none,
        // which also avoids a division by zero.
        AskQuantity(QuantityQueueMode.Crafting, item, "Select Quantity to Build", 0, space > 0 ? FreeSpace / space : 0);
    }

    public void ShowTargetRearmQueuePanel(OvItem item)
    {
        int now = Room.GetTargetManufactureQueueItemCountById(item.ItemDesignId);
        int space = item.ItemDesign!.ItemSpace;
        // What is targeted already stays allowed, plus what the rest of the capacity holds: 4
        // targeted, 14 of 20 used and a size of 2 give 4 + 3 = 7.
        AskQuantity(QuantityQueueMode.Rearm, item, "Select Quantity for Target Rearm Queue", now,
            now + (space > 0 ? (Design.ManufactureCapacity - Room.GetTotalTargetManufactureQueueSpaceUsed()) / space : 0));
    }

    public void AddCraftingQuantity(int mod)
    {
        quantitySlider.Value += mod;
        UpdateQueueQuantity();
    }

    public void UpdateQueueQuantity()
    {
        quantityText.Value = $"{"Quantity".Translate()}: {(int)quantitySlider.Value}/{(int)quantitySlider.Max}";
        // A target of 0 is a valid answer, but making 0 is not.
        quantityConfirmButton.Interactable = currentQueueMode == QuantityQueueMode.Rearm || quantitySlider.Value > 0;
    }

    public void QuantityConfirmButtonClicked()
    {
        int quantity = (int)quantitySlider.Value;
        if (currentQueueMode == QuantityQueueMode.Rearm) ConfirmTargetRearmQuantity(selectedItem!, quantity);
        else CraftItem(selectedItem!, quantity);
        CloseQuantityPanel();
    }

    public void CloseQuantityPanel() => quantityPanel.Active = false;

    private void AskQuantity(QuantityQueueMode mode, OvItem item, string title, int now, int most)
    {
        SoundManager.Click();
        currentQueueMode = mode;
        selectedItem = item;
        quantityPanel.Active = true;
        quantityTitleText.Value = title.Translate();
        quantityIcon.SetPicture(item.Skin?.Sprite ?? item.ItemDesign!.ImageSprite);
        // The maximum is negative when more space is used than there is, so it stops at 0.
        quantitySlider.Max = Math.Max(most, 0);
        quantitySlider.Value = now;
        UpdateQueueQuantity();
    }
}
