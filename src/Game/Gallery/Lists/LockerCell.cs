using System.Globalization;

namespace Orvane.Game.Gallery.Lists;

public sealed class LockerCell : ListRow<LockerThing>
{
    private Image picture = null!;
    private Text placeText = null!;

    protected override void Fill(LockerThing record)
    {
        picture.Sprite = Stage.Sprites.Find($"item/{record.Name}/32");
        placeText.Value = record.Place.ToString(CultureInfo.InvariantCulture);
    }
}
