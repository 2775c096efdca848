/*
 * Finds a planet's picture and icon from their ids, each through a link of its own.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Galaxy;

public sealed partial class PlanetDesign
{
    private Link<SpriteDesign> picture, icon;

    public SpriteDesign? Sprite => picture.Get(SpriteId);
    public SpriteDesign? IconSprite => icon.Get(IconSpriteId);
}
