namespace Orvane.Game.Cosmetics;

/// <summary>Stickers that can be put on the hull; red when all of them are there.</summary>
public sealed class StickerDesignSelection : ListRow<StickerStack>
{
    private static readonly Color allUsed = ColorHelper.Red;

    public Image picture = null!;
    public Text quantityText = null!;

    protected override void Fill(StickerStack record)
    {
        picture.SetPicture(record.Item.ItemDesign?.ImageSprite);
        quantityText.Value = $"{record.Left}/{record.Quantity}";
        picture.Color = quantityText.Color = record.Left > 0 ? Color.White : allUsed;
    }
}
