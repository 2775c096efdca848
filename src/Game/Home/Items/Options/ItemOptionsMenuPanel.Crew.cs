/*
 * Lets the player put the item on a crew member, take it off again, or spend it on another name
 * for one. ShowEquipPanel and ShowRenamePanel both gather the members to choose from, keep them in
 * a field, open the page and fill its picker. The picker's callback shows the member at the chosen
 * index, and WearRemoveEquipment or ConfirmRename later looks that index up in the same list, so
 * list and picker have to change together. Gear is changed on screen without waiting for the
 * server, while a name is set in the callback of its request.
 */
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Menus;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Crew.Profile;
using Orvane.Game.Home.Scene;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Model.Rules;

namespace Orvane.Game.Home.Items.Options;

/// <summary>Giving the item to somebody to wear, or somebody a new name.</summary>
public partial class ItemOptionsMenuPanel
{
    /// <summary>
    /// How long the wear button rests after a click, unless the player moves to another member
    /// first.
    /// </summary>
    private const float BetweenClicks = 0.1f;

    public TargetPicker equipPicker = null!, renamePicker = null!;
    public Button wearButton = null!, renameButton = null!;
    public Text wearButtonText = null!;
    public TextField renameInputField = null!;

    private List<OvCharacter> validEquipCharacters = [], validRenameCharacters = [];
    /// <summary>
    /// The figure that either picker showed last, which WearRemoveEquipment dresses anew. Null
    /// until somebody has been shown.
    /// </summary>
    private CharacterUIEntity? figure;

    /// <summary>Captains first.</summary>
    private static IEnumerable<OvCharacter> OwnCrew => Ship.Characters.Where(static member => member.IsOwnedByPlayer)
        .OrderByDescending(static member => member.IsCaptain).ThenBy(static member => member.CharacterName, StringComparer.CurrentCulture).ThenBy(static member => member.CharacterId);

    /// <summary>Whoever is at a post or wears it already; only when there is nobody, those in the lounge.</summary>
    public void ShowEquipPanel()
    {
        SoundManager.Click();
        List<OvCharacter> fitting = [.. OwnCrew.Where(member => !member.IsBorrowedCrew && member.ShipId == Ship.ShipId && member.CharacterDesign?.CanWear(Design.ItemSubType) == true)];
        // Of three who fit, one in room 7, one in the lounge with this item on and one in the
        // lounge without it, the first two are offered.
        validEquipCharacters = fitting.FindAll(member => member.RoomId != 0 || member.IsWearingItem(Item.ItemId));
        if (validEquipCharacters.Count == 0) validEquipCharacters = fitting;
        ShowPage(equipPanel);
        // This text and the inactive button are for the case that nobody fits; the callback below
        // replaces both once a member is shown.
        equipPicker.nameText.Value = "No valid crews".Translate();
        wearButton.Interactable = false;
        equipPicker.Show(validEquipCharacters.Count, index =>
        {
            Stand(equipPicker, validEquipCharacters[index]);
            UpdateWearButton();
        });
    }

    /// <summary>Puts it on or takes it off. Should the server refuse, the game starts anew.</summary>
    public void WearRemoveEquipment()
    {
        if (validEquipCharacters.ElementAtOrDefault(equipPicker.Index) is not { } member) return;
        SoundManager.Instance.PlaySound("Arm.ogg");
        wearButton.Interactable = false;
        // Has to be read before EquippedItems changes below, as it decides both the request and
        // the new list.
        bool isWorn = member.IsWearingItem(Item.ItemId);
        OvItem? former = isWorn ? Item : member.GetFirstEquippedItemOfItemSubType(Design.ItemSubType);
        CharacterManager crew = CharacterManager.Instance;
        Action<int, int, Action<Outcome>?> request = (isWorn, UserManager.leagueLogin) switch
        {
            (true, false) => crew.RemoveItem,
            (true, true) => crew.RemoveItemByChinaApi,
            (false, false) => crew.WearItem,
            (false, true) => crew.WearItemByChinaApi,
        };
        request(member.CharacterId, Item.ItemId, SimpleManager.ReloadAfter);
        // Leaves out the former piece and adds this one when it is put on. With A and B worn and B
        // of the same kind as C, wearing C gives A and C, and taking C off gives A. If nothing of
        // the kind was worn, former is null and all pieces stay.
        member.EquippedItems = [.. member.EquippedItems.Where(item => item != former), .. isWorn ? [] : new OvItem[] { Item }];
        // The member can be seen both on the page and aboard the ship, so two figures have to
        // change.
        Dress(figure, member);
        Dress(MainSceneController.Instance?.playerShipEntity?.characterEntities.Find(aboard => aboard.Character?.CharacterId == member.CharacterId), member);
        SharedManager.Instance.DelayAction(() =>
        {
            // The panel may be gone by the time the delay is over.
            if (this.Exists()) UpdateWearButton();
        }, BetweenClicks);
    }

    public void ShowRenamePanel() => ShowRenamePanel([.. OwnCrew.Where(static member => member.IsAvailable)]);

    /// <summary>Only a new name is one.</summary>
    public void OnRenameEdit() => renameButton.Interactable = renameInputField.Value is { Length: > 0 } name && name != validRenameCharacters.ElementAtOrDefault(renamePicker.Index)?.CharacterName;

    public void ConfirmRename()
    {
        if (!renameButton.Interactable || validRenameCharacters.ElementAtOrDefault(renamePicker.Index) is not { } member) return;
        string name = ColorCodes.Allow(renameInputField.Value, UserManager.Instance.user);
        // The member was looked up before the request, so the callback renames the right one even
        // if the picker has moved on.
        ItemManager.Instance.UseRenameItem(Item.ItemId, member.CharacterId, name, this.WaitThen(() =>
        {
            member.CharacterName = name;
            UseUp();
            HandleClose();
        }));
    }

    private void ShowRenamePanel(List<OvCharacter> members)
    {
        if (members.Count == 0)
        {
            TellOfNoTarget();
            return;
        }
        validRenameCharacters = members;
        ShowPage(renamePanel);
        renamePicker.Show(members.Count, index =>
        {
            Stand(renamePicker, members[index]);
            renameInputField.Value = members[index].CharacterName;
            // The field now holds the current name, which is no new one, so the button waits for
            // an edit.
            renameButton.Interactable = false;
        });
    }

    private void Stand(TargetPicker picker, OvCharacter member)
    {
        figure = CrewCards.Stand(picker.container, member);
        picker.nameText.Value = $"{member.CharacterName} {"Lv.".Translate()}{member.Level}";
    }

    private void UpdateWearButton()
    {
        // Reads the list without a check, so there must be a member at the picker's index. With
        // none of the item available, a wearer still gets an active Remove button and anybody else
        // an inactive Equip button.
        bool isWorn = validEquipCharacters[equipPicker.Index].IsWearingItem(Item.ItemId);
        wearButtonText.Value = (isWorn ? "Remove" : "Equip").Translate();
        wearButton.Interactable = isWorn || Item.QuantityAvailable > 0;
    }

    private static void Dress(CharacterEntity? shown, OvCharacter member)
    {
        if (shown?.Character == null) return;
        // A figure may hold another object for the same member. It needs the new list too, or it
        // would be drawn in the old gear.
        if (shown.Character != member) shown.Character.EquippedItems = member.EquippedItems;
        shown.ShowGears();
        shown.InitializeAnimation();
    }

    /// <summary>True when there is nothing to tell.</summary>
    private static bool Tell(Outcome ended)
    {
        AlertController.ShowFailure(ended);
        return ended.Succeeded;
    }

    private static void TellOfNoTarget() => AlertController.ShowAlert("No Targets Available".Translate(), "There are currently no valid targets for this item!".Translate(), true);
}
