using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Galaxy;

public sealed partial class PlanetDesign
{
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
}
