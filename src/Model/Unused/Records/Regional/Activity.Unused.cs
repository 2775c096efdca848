using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Records.Regional;

public sealed partial class Activity
{
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
}
