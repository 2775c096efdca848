using Orvane.Model.Designs.Metadata;
using Orvane.Model.Designs.Pictures;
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
        foreach (OvRoom room in Finished(RoomType.Shield).Where(room => room.CurrentSkinId != 0)
            .OrderBy(room => room.RoomDesign!.RootRoomDesignId))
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

    /// <summary>What the engines' skins say about the trail; without such a skin, what the engines' own looks say.</summary>
    public List<LookMetadata> EngineCosmetics
    {
        get
        {
            List<OvRoom> engines = [.. Finished(RoomType.Engine)];
            List<LookMetadata> skins = [.. engines.Select(room => room.CurrentSkin?.SkinDesignMetadata).OfType<LookMetadata>()];
            return skins.Count > 0 ? skins
                : [.. engines.Where(room => room.CurrentSkinId == 0)
                    .Select(room => room.RoomDesign!.FirstInterior?.Metadata).OfType<LookMetadata>()];
        }
    }

    private IEnumerable<OvRoom> Finished(RoomType type) =>
        Rooms.Where(room => room.RoomType == type && room.RoomStatus != RoomStatus.Inventory && room.ConstructionTimeRemaining <= 0);
}
