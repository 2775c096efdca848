using Orvane.Game.Store.Shop;

namespace Orvane.Game.Cosmetics;

/// <summary>The stickers on the hull, and those that could be.</summary>
public sealed partial class ShipColorPickerPanel
{
    public ScrollList stickerList = null!;
    public Text stickerUsedText = null!, noStickersText = null!;
    public SceneObject stickerControls = null!;
    public Template stickerControlTemplate = null!;

    /// <summary>The stickers from the back to the front.</summary>
    private readonly List<StickerControlPanel> tempStickerEntities = [];

    private static int StickerLimit => Math.Max(0, Album?.ResearchDesign?.Argument ?? 0);

    /// <summary>The hull's own ones can be moved from now on. The record keeps its stickers until these are saved.</summary>
    private void InitializeExistingStickers()
    {
        Figure.ClearStickers();
        float width = (float)My.Ship.Geometry.Width, height = (float)My.Ship.Geometry.Height;
        foreach (OvSticker sticker in OvSticker.Parse(My.Ship.StickerString))
        {
            // The last hull may have been larger.
            sticker.xPos = Math.Clamp(sticker.xPos, -width, width);
            sticker.yPos = Math.Clamp(sticker.yPos, -height, height);
            CreateStickerEntity(sticker);
        }
        InitializeStickerDesigns();
    }

    private void CreateStickerEntity(OvSticker sticker)
    {
        if (Figure.AddSticker(sticker) is not { } picture) return;
        StickerControlPanel control = stickerControlTemplate.Create<StickerControlPanel>(stickerControls);
        control.Hold(picture, SendToFront, Remove);
        tempStickerEntities.Add(control);
    }

    private void SendToFront(StickerControlPanel sticker)
    {
        tempStickerEntities.Remove(sticker);
        tempStickerEntities.Add(sticker);
        foreach (StickerControlPanel other in tempStickerEntities) other.SetChosen(other == sticker);
    }

    private void Remove(StickerControlPanel sticker)
    {
        tempStickerEntities.Remove(sticker);
        sticker.DestroySticker();
        InitializeStickerDesigns();
    }

    private void ClearStickers()
    {
        tempStickerEntities.ForEach(static sticker => sticker.DestroySticker());
        tempStickerEntities.Clear();
    }

    /// <summary>Those of which all are on the ship come last.</summary>
    private void InitializeStickerDesigns()
    {
        stickerUsedText.Value = "Stickers Used: {0}/{1}".Translate(tempStickerEntities.Count, StickerLimit);
        StickerStack[] stacks = [.. My.Ship.GetAllExistingItemsBySubType(ItemSubType.Sticker)
            .OrderBy(static item => item.QuantityAvailable < 1)
            .Select(item =>
                new StickerStack(item,
                    item.Quantity - tempStickerEntities.Count(sticker => sticker.Record.itemDesignId == item.ItemDesignId),
                    item.Quantity))];
        noStickersText.Object.Active = stacks.Length == 0;
        noStickersText.Value = (ShopMenuPanel.SellsSkins
            ? "No stickers yet. Other captains draw some: look for Skins in the shop." : "No stickers yet.").Translate();
        stickerList.Show(stacks, StickerChosen);
    }

    private void StickerChosen(StickerStack stack)
    {
        if (stack.Left < 1) return;
        if (tempStickerEntities.Count >= StickerLimit)
            AlertController.ShowAlert("Maximum Reached".Translate(),
                "You can't place anymore Stickers as you have reached the current maximum limit.".Translate(), isError: true);
        else if (!showExterior) ToggleShipExterior();
        else
        {
            CreateStickerEntity(new() { ItemDesign = stack.Item.ItemDesign });
            SendToFront(tempStickerEntities[^1]);
            InitializeStickerDesigns();
        }
    }
}
