/*
 * Draws one KitThing: the rarity picks the frame and the picture name the icon, so both must match
 * names among the sprites.
 */
namespace Orvane.Game.Gallery;

/// <summary>A cell of the gallery's grid.</summary>
internal sealed class KitCell : ListRow<KitThing>
{
    private Image frame = null!, picture = null!;
    private Text amountText = null!;

    protected override void Fill(KitThing record)
    {
        frame.Sprite = Stage.Sprites.Find($"ui/slot/{record.Rarity}");
        picture.Sprite = Stage.Sprites.Find($"item/{record.Picture}/32");
        amountText.Value = record.Amount;
    }
}
