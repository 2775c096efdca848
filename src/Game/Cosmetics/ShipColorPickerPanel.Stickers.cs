namespace Orvane.Game.Cosmetics;

/// <summary>The stickers on the hull, and those that could be.</summary>
public sealed partial class ShipColorPickerPanel
{
    public ScrollList stickerList = null!;
    public Text stickerUsedText = null!, noStickersText = null!;
    public SceneObject stickerControls = null!;
    public Template stickerControlTemplate = null!;

    /// <summary>From the back to the front.</summary>
    private readonly List<StickerControlPanel> stickers = [];

    private static int StickerLimit => Math.Max(0, Album?.ResearchDesign?.Argument ?? 0);

    /// <summary>The hull's own ones can be moved from now on. The record keeps its stickers until these are saved.</summary>
    private void TakeStickers()
    {
        Figure.ClearStickers();
        foreach (OvSticker sticker in OvSticker.Parse(Ship.StickerString)) Place(sticker);
        ShowStickers();
    }

    private void Place(OvSticker sticker)
    {
        if (Figure.AddSticker(sticker) is not { } picture) return;
        StickerControlPanel control = stickerControlTemplate.Create<StickerControlPanel>(stickerControls);
        control.Hold(picture, SendToFront, Remove);
        stickers.Add(control);
    }

    private void SendToFront(StickerControlPanel sticker)
    {
        stickers.Remove(sticker);
        stickers.Add(sticker);
        foreach (StickerControlPanel other in stickers) other.SetChosen(other == sticker);
    }

    private void Remove(StickerControlPanel sticker)
    {
        stickers.Remove(sticker);
        sticker.DestroySticker();
        ShowStickers();
    }

    private void ClearStickers()
    {
        stickers.ForEach(static sticker => sticker.DestroySticker());
        stickers.Clear();
    }

    private void ShowStickers()
    {
        stickerUsedText.Value = "Stickers Used: {0}/{1}".Translate(stickers.Count, StickerLimit);
        StickerStack[] stacks = [.. Ship.GetAllExistingItemsBySubType(ItemSubType.Sticker)
            .Select(item => new StickerStack(item, item.Quantity - stickers.Count(sticker => sticker.Record.itemDesignId == item.ItemDesignId), item.Quantity))];
        noStickersText.Object.Active = stacks.Length == 0;
        stickerList.Show(stacks, StickerChosen);
    }

    private void StickerChosen(StickerStack stack)
    {
        if (stack.Left < 1) return;
        if (stickers.Count >= StickerLimit)
            AlertController.ShowAlert("Maximum Reached".Translate(), "You can't place anymore Stickers as you have reached the current maximum limit.".Translate(), true);
        else if (!showExterior) ShowHull(true);
        else
        {
            Place(new() { ItemDesign = stack.Item.ItemDesign });
            SendToFront(stickers[^1]);
            ShowStickers();
        }
    }
}
