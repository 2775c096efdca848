using Orvane.Game.Home.Items.Options;
using Orvane.Game.Home.Scene.Deeds;
using Orvane.Game.Home.Scene.Inventory;

namespace Orvane.Game.Home.Menus;

/// <summary>A stack of items in a menu.</summary>
public sealed class ItemUI : EquipmentInventoryItem
{
    public void Init(OvMainItem mainItem)
    {
        item = mainItem;
        if (mainItem.ItemDesign is not { } design) return;
        // Of these some may be in use.
        equipmentText.Value = design.ItemSubType is ItemSubType.Module or ItemSubType.Sticker or ItemSubType.ShipSkin
            ? mainItem.QuantityDisplayString : $"{mainItem.Quantity}";
        equipmentText.Color = design.Rarity.RarityColor();
        equipmentButton.SetPicture(design.ImageSprite);
        newMarker?.Active = false;
    }

    public void OpenItemOptionsMenu()
    {
        if (item == null) return;
        ItemDeeds.Instance?.OpenItemOptionsMenu(item);
        if (!My.Place.Facilities.PartsWithThings) ItemOptionsMenuPanel.Shown?.HideButtonsPanel();
    }
}
