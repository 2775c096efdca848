using Orvane.Model.Designs.Pictures;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class RoomDesignSprite
{
    private Link<SpriteDesign> sprite;

    public SpriteDesign? Sprite => sprite.Get(SpriteId);
}
