using Orvane.Game.Home.Crew;

namespace Orvane.Game.Home.Items.Options.Pages;

public sealed class WearPage : ItemOptionsPage
{
    public TargetPicker equipPicker = null!;
    public Button wearButton = null!;
    public Text wearButtonText = null!;

    private List<OvCharacter> validEquipCharacters = [];

    /// <summary>
    /// Offers the item to those who have a post or wear it already, and to those in the lounge only when there is nobody else.
    /// </summary>
    public void Open()
    {
        List<OvCharacter> fitting = [.. OwnCrew.Where(member =>
            !member.IsBorrowedCrew && member.ShipId == My.Ship.ShipId && member.CharacterDesign?.CanWear(Design.ItemSubType) == true)];
        validEquipCharacters = fitting.FindAll(member => member.RoomId != 0 || member.IsWearingItem(Item.ItemId));
        if (validEquipCharacters.Count == 0) validEquipCharacters = fitting;
        Panel.ShowPage(Object);
        wearButton.Interactable = false;
        wearButton.Object.Active = validEquipCharacters.Count > 0;
        equipPicker.nameText.Value = "No valid crews".Translate();
        equipPicker.Show(validEquipCharacters.Count, index =>
        {
            CreateFigure(equipPicker, validEquipCharacters[index]);
            UpdateWearButton();
        });
    }

    /// <summary>Puts it on or takes it off. Should the server refuse, the game starts anew.</summary>
    private void WearRemoveEquipment()
    {
        if (validEquipCharacters.ElementAtOrDefault(equipPicker.Index) is not { } member) return;
        SoundManager.Instance.PlaySound("Arm.ogg");
        wearButton.Interactable = false;
        bool isWorn = member.IsWearingItem(Item.ItemId);
        CharacterManager crew = CharacterManager.Instance;
        Action<int, int, Action<Outcome>?> request = isWorn ? crew.RemoveItem : crew.WearItem;
        request(member.CharacterId, Item.ItemId, SimpleManager.ReloadAfter);
        member.EquippedItems = isWorn ? member.EquippedItems.FindAll(worn => worn.ItemId != Item.ItemId) : member.GearWith(Item);
        // The second half of a double click would undo the first.
        Object.After((float)PointerEvent.DoubleClickSeconds, UpdateWearButton);
    }

    private void UpdateWearButton()
    {
        bool isWorn = validEquipCharacters[equipPicker.Index].IsWearingItem(Item.ItemId);
        wearButtonText.Value = ItemManager.WearTitle(Design.ItemSubType, isWorn);
        wearButton.Interactable = isWorn || Item.QuantityAvailable > 0;
    }
}
