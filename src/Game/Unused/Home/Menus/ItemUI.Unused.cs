namespace Orvane.Game.Home.Menus;

public sealed partial class ItemUI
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
}
