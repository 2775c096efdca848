using Orvane.Game.Entities;
using Orvane.Game.Entities.Crew;
using Orvane.Game.Entities.Crew.Figures;
using Orvane.Game.Entities.Rooms;
using Orvane.Game.Home.Crew;
using Orvane.Game.Home.Entities;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Menus.Repairs;
using Orvane.Game.Home.Scene.Hud;
using Orvane.Game.Settings.Players;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Home.Scene.Deeds;

/// <summary>What becomes of an item that the player has chosen or dropped.</summary>
public sealed partial class ItemDeeds : HomePart<ItemDeeds>
{
    /// <summary>Unless another item's options are open.</summary>
    public void OpenItemOptionsMenu(OvMainItem item)
    {
        if (ItemOptionsMenuPanel.Shown != null) return;
        item.IsNewThisSession = false;
        ItemOptionsMenuPanel.Open((OvItem)item);
        Display.PutEverythingDown();
    }

    /// <summary>Opens the menu of an entry of a reward, in the regional edition.</summary>
    public void OpenItemOptionsMenu(OvResourceGroup entry)
    {
        if (ItemOptionsMenuPanel.Shown != null) return;
        entry.ovItem ??= new OvMainItem
        {
            ItemId = (int)entry.databaseId,
            ItemDesignId = entry.resourceId,
            Quantity = entry.quantity,
            BonusEnhancementValue = entry.enhancementValue,
        };
        ItemOptionsMenuPanelChina.Open(entry.ovItem);
        Display.PutEverythingDown();
    }

    /// <summary>Asks to whom the player gives the item.</summary>
    public void ShowGiftingUsersMenuForItem(ItemOptionsMenuPanel panel, OvMainItem item)
    {
        Display.PutEverythingDown();
        if (SearchUsersMenuPanel.Open() is not { } search) return;
        search.actionButtonText = "Gift".Translate();
        search.actionDelegate += user =>
            AlertController.ShowOptionPanel("Gift to {0}".Translate(user.Name),
                "Are you sure you want to gift this item?".Translate() + "\n"
                    + (item.Quantity > 1 ? "You keep {0}.".Translate(item.Quantity - 1) : "It is your last one.".Translate()), isSure =>
                {
                    if (isSure) GiftItem(panel, item, user);
                }, "Gift".Translate(), "Cancel".Translate(), item.ItemDesign?.ImageSprite);
    }

    /// <summary>Asks how many of a stack go out of the airlock.</summary>
    public void AskToEjectItem(OvMainItem item)
    {
        if (My.Place.Facilities.PartsWithThings) EjectionMenuPanel.Open(item);
        else AlertController.ShowAlert("小问题".Translate(), "该场景不允许丢弃物品哦".Translate());
        Display.PutEverythingDown();
    }

    /// <summary>The item was dropped on a building site or a research. Of small ones the player chooses how many.</summary>
    public void Hurry(OvMainItem item, RoomMainEntity room)
    {
        if (item.ItemDesign!.ItemSubType == ItemSubType.SpeedUpConstruction)
        {
            AskToSpeedUp(item, room);
            return;
        }
        item.IsNewThisSession = false;
        if (ItemOptionsMenuPanel.Open((OvItem)item) is not { } options) return;
        options.hasOnePage = item.ItemDesign.ItemSubType == ItemSubType.RoomSpeedUp;
        if (options.hasOnePage) options.useItemPanel.OfferRooms([(OvMainRoom)room.Room!]);
        else options.ShowActivatePanel();
    }

    private void AskToSpeedUp(OvMainItem item, RoomMainEntity room)
    {
        ItemDesign design = item.ItemDesign!;
        OvRoom site = room.Room!;
        AlertController.ShowOptionPanel(design.ItemDesignName, Question(), () => UseSpeedUpItem(item, room));
        // The building goes on while the player reads, and more of the item would be lost.
        AlertController.KeepOptionPanel(() => site.ConstructionTimeRemaining > 0 ? (Question(), "") : null);

        string Question() => ItemTolls.Hurry(design, site).Below(design.EnhancementValue >= site.ConstructionTimeRemaining
            ? "Consume this item to instantly complete room construction?".Translate()
            : "Consume this item to speed up room construction by {0}?".Translate(
                TimeSpan.FromSeconds(design.EnhancementValue)));
    }

    /// <summary>The item was dropped on somebody who can use it.</summary>
    public void UseItemOnCrew(OvMainItem item, CharacterEntity member)
    {
        if (member.Character is not { } record) return;
        item.IsNewThisSession = false;
        ItemOptionsMenuPanel.Open((OvItem)item)?.ShowItemUseWithTarget(record);
    }

    /// <summary>Whoever wore something of the kind puts it back into the inventory.</summary>
    public void Equip(CharacterEntity member, OvCharacter record, OvMainItem item)
    {
        SoundManager.Instance.PlaySound("Arm.ogg");
        CharacterManager.Instance.WearItem(record.CharacterId, item.ItemId, SimpleManager.ReloadAfter);
        record.EquippedItems = record.GearWith(item);
        member.Figure?.ShowDialogWithMessage(CrewFigure.GetHappyResponse());
    }

    public void ShowModuleInfo()
    {
        if (EntityPicture.Of<ModuleEntity>(Display.selectedObject) is { Item: { } item }
            && My.Ship.GetItemByItemId(item.ItemId) is OvMainItem stack)
            OpenItemOptionsMenu(stack);
        Display.PutEverythingDown();
    }

    private void UseSpeedUpItem(OvMainItem item, RoomMainEntity room) =>
        ItemManager.Instance.UseItem(item.ItemId, room.Id,
            AlertController.WaitThen<List<OvResourceGroup>>(_ => RoomWorksite.RemindOfRoom(room.Room!)));

    private void GiftItem(ItemOptionsMenuPanel panel, OvMainItem item, OvUser user) =>
        ItemManager.Instance.GiftItem(item.ItemId, user.Id, this.WaitThen(() =>
        {
            AlertController.ShowAlert("", "Item has been gifted".Translate());
            if (panel.Exists() && item.Quantity < 1) panel.HandleClose();
        }, message: "Gifting item...".Translate()));
}
