using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;

namespace Orvane.Game.Home.Items.Options.Pages;

public sealed class WearPage : ItemOptionsPage
{
    private const float BetweenClicks = 0.1f;
    private const int MostOthers = 5;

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
        // With nothing left to put on, it begins with whoever can take it off.
        if (Item.QuantityAvailable == 0)
            validEquipCharacters = [.. validEquipCharacters.OrderByDescending(member => member.IsWearingItem(Item.ItemId))];
        Panel.ShowPage(Object);
        wearButton.Interactable = false;
        wearButton.Object.Active = validEquipCharacters.Count > 0;
        if (validEquipCharacters.Count == 0) ShowOthers();
        else equipPicker.Show(validEquipCharacters.Count, index =>
        {
            CreateFigure(equipPicker, validEquipCharacters[index]);
            UpdateWearButton();
        });
    }

    /// <summary>Nobody aboard can wear it: shows who could, those first who are met most often.</summary>
    private void ShowOthers()
    {
        CharacterDesign[] others = [.. CharacterManager.Instance.GetAllCharacterDesigns()
            .Where(other => other.HasFlag(CharacterDesignFlagType.AvailableInDropship) && other.CanWear(Design.ItemSubType))
            .OrderByDescending(static other => other.Chance).Take(MostOthers)];
        equipPicker.nameText.Value = "No valid crews".Translate();
        equipPicker.Show(others.Length, index =>
        {
            CreateFigure(equipPicker, CrewCards.Beginner(others[index]));
            equipPicker.nameText.Value = $"{"No valid crews".Translate()}. {"{0} could wear it.".Translate(others[index].CharacterDesignName)}";
        });
    }

    /// <summary>Puts it on or takes it off. Should the server refuse, the game starts anew.</summary>
    private void WearRemoveEquipment()
    {
        if (validEquipCharacters.ElementAtOrDefault(equipPicker.Index) is not { } member) return;
        SoundManager.Instance.PlaySound("Arm.ogg");
        wearButton.Interactable = false;
        bool isWorn = member.IsWearingItem(Item.ItemId);
        OvItem? former = isWorn ? Item : member.GetFirstEquippedItemOfItemSubType(Design.ItemSubType);
        CharacterManager crew = CharacterManager.Instance;
        Action<int, int, Action<Outcome>?> request = isWorn ? crew.RemoveItem : crew.WearItem;
        request(member.CharacterId, Item.ItemId, SimpleManager.ReloadAfter);
        member.EquippedItems = [.. member.EquippedItems.Where(item => item != former), .. isWorn ? [] : new OvItem[] { Item }];
        Object.After(BetweenClicks, UpdateWearButton);
    }

    private void UpdateWearButton()
    {
        bool isWorn = validEquipCharacters[equipPicker.Index].IsWearingItem(Item.ItemId);
        wearButtonText.Value = ItemManager.WearTitle(Design.ItemSubType, isWorn);
        wearButton.Interactable = isWorn || Item.QuantityAvailable > 0;
    }
}
