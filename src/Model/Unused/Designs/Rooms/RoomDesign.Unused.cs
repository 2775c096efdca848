using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Designs.Rooms;

public sealed partial class RoomDesign
{
    public string GetReloadTimeTitleText() => Lookups.Current.Translate("Reload Time");

    /// <summary>What ruins of the room can look like on the hull, and inside the ship: those for one race first.</summary>
    public List<RoomDesignSprite> ExteriorDestructionSprites => SpritesFor(RoomSpriteType.ExteriorDestroyed);

    public List<RoomDesignSprite> InteriorDestructionSprites => SpritesFor(RoomSpriteType.InteriorDestroyed);
    public string RoomShortNameWithoutLevel => RoomShortName.Split(':')[0];

    public bool IsWeaponRoom => RoomType
        is RoomType.Laser or RoomType.Missile or RoomType.Carrier or RoomType.Cannon or RoomType.AntiCraft or RoomType.SuperWeapon;

    private List<RoomDesignSprite> SpritesFor(RoomSpriteType state) => Looks.FindAll(sprite => sprite.RoomSpriteType == state);
}
