namespace Orvane.Model.Designs.Rooms;

[Wire("RoomDesignSprites")]
public sealed class RoomDesignSpriteContainer : DesignAbstractContainer<RoomDesignSpriteContainer, RoomDesignSprite>
{
    public List<RoomDesignSprite> roomDesignSprites => Records;
}
