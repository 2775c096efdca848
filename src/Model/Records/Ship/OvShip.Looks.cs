using Orvane.Model.Designs.Pictures;
using Orvane.Model.Designs.Rooms;
using Orvane.Model.Designs.Skins;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Ship;

/// <summary>What rooms change about the look of the whole ship. Only finished rooms aboard count.</summary>
public partial class OvShip
{
    /// <summary>A shield of its own look: that of the rooms' skins, else that of a room's or the hull's design.</summary>
    public bool HasComesticShield(out SpriteDesign? activeShield, out SpriteDesign? hitShield)
    {
        activeShield = null;
        hitShield = null;
        bool isFound = false;
        foreach (OvRoom room in Finished(RoomType.Shield).Where(room => room.CurrentSkinId != 0).OrderBy(room => room.RoomDesign!.RootRoomDesignId))
        {
            if (room.CurrentSkin?.SkinDesignMetadata is { } skin)
            {
                activeShield ??= skin.CustomShieldActiveSprite;
                hitShield ??= skin.CustomShieldHitSprite;
                isFound = true;
                if (activeShield != null && hitShield != null) return true;
            }
            else if (room.RoomDesign!.FirstInterior?.Metadata is { } look)
            {
                activeShield = look.CustomShieldActiveSprite;
                hitShield = look.CustomShieldHitSprite;
                return true;
            }
            else if (ShipDesign?.Metadata is { } hull)
            {
                activeShield = hull.CustomShieldActiveSprite;
                hitShield = hull.CustomShieldHitSprite;
                return true;
            }
        }
        return isFound;
    }

    /// <summary>The engines' skins that say something about the trail.</summary>
    public bool HasEngineCosmetic(out List<Skin> comesticRoom)
    {
        comesticRoom = [.. Finished(RoomType.Engine).Select(room => room.CurrentSkin).OfType<Skin>().Where(skin => skin.SkinDesignMetadata != null)];
        return comesticRoom.Count > 0;
    }

    /// <summary>The same for the engines' own look.</summary>
    public bool HasEngineCosmetic(out List<RoomDesignSprite> comesticRoom)
    {
        comesticRoom = [.. Finished(RoomType.Engine).Where(room => room.CurrentSkinId == 0)
            .Select(room => room.RoomDesign!.FirstInterior).OfType<RoomDesignSprite>().Where(look => look.Metadata != null)];
        return comesticRoom.Count > 0;
    }

    private IEnumerable<OvRoom> Finished(RoomType type) =>
        Rooms.Where(room => room.RoomType == type && room.RoomStatus != RoomStatus.Inventory && room.ConstructionTimeRemaining <= 0);
}
