using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Offers;

public sealed partial class OvLeague
{
    private Link<SpriteDesign> background;
    private Link<SpriteDesign> largeLogo;
    public SpriteDesign? BackgroundSprite => background.Get(BackgroundSpriteId);
    public SpriteDesign? LargeLogoSprite => largeLogo.Get(LargeLogoSpriteId);
}
