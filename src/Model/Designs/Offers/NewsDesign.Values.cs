/*
 * Finds a news entry's picture from its SpriteId when asked.
 */
using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Offers;

public sealed partial class NewsDesign
{
    /// <summary>
    /// Asked with the current SpriteId on each read of Sprite.
    /// </summary>
    private Link<SpriteDesign> sprite;

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
}
