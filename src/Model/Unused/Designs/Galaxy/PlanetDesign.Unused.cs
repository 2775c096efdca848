using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Galaxy;

public sealed partial class PlanetDesign
{
    private Link<SpriteDesign> icon;
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
}
