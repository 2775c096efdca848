/*
 * Fills one cell of the locker grid with a thing's picture and number, and remembers both so that
 * LockerGrid can tell what was clicked.
 */
using System.Globalization;

namespace Orvane.Game.Engine.Gallery.Lists;

public sealed class LockerCell : GridScrollCellController
{
    private Image picture = null!;
    private Text placeText = null!;

    public string Thing { get; private set; } = "";
    public int Place { get; private set; }

    public override void UpdateCell<T>(T update, int index)
    {
        (Thing, Place) = (update?.ToString() ?? "", index);
        // The thing's name is the middle of the sprite's key: "gear/stapler" is looked up as
        // "item/gear/stapler/32".
        picture.Sprite = Stage.Sprites.Find($"item/{Thing}/32");
        // Place counts from 0 and the label from 1, so the first cell shows "1".
        placeText.Value = (index + 1).ToString(CultureInfo.InvariantCulture);
    }
}
