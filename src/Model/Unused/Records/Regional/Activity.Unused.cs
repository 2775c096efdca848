/*
 * Resolves an activity's icon through a link, from the current IconSpriteId.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Records.Regional;

public sealed partial class Activity
{
    private Link<SpriteDesign> icon;
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
}
