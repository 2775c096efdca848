using Orvane.Game.Cosmetics;
using Orvane.Game.Entities.Rooms.Figures;

namespace Orvane.Game.Home.Rooms;

/// <summary>
/// Which pictures a room shows: those of its skin, then those of its design, for the ship's faction or for all. What has been found
/// stays; another walk only fills what is empty.
/// </summary>
internal sealed class RoomLooks(int skinSetId, int raceId)
{
    private readonly Dictionary<RoomSpriteType, (SpriteDesign? Sprite, OvAnimation? Animation)> found = [];

    /// <summary>A room in its present skin. One that was drawn for an earlier level of the room is worn by the later ones too.</summary>
    public static RoomLooks Of(RoomDesign design, Skin? skin, OvShip? ship, bool withActivation = true)
    {
        RoomLooks looks = new(skin?.SkinSetId ?? 0, ship?.ShipDesign?.RaceId ?? 0);
        bool hasOwnDesign = skin is { ReferenceId: not 0 } && RoomManager.Instance.CheckIfRoomDesignIsAParent(skin.ReferenceId, design);
        if (hasOwnDesign) looks.Walk(skin!.ReferenceId, withActivation);
        looks.Walk(design.RoomDesignId, withActivation && !hasOwnDesign);
        return looks;
    }

    public SpriteDesign? Sprite(RoomSpriteType type) => found.GetValueOrDefault(type).Sprite;
    public OvAnimation? Animation(RoomSpriteType type) => found.GetValueOrDefault(type).Animation;

    /// <summary>The room shows these pictures from now on.</summary>
    public void PutOn(RoomFigure? figure)
    {
        if (figure == null) return;
        (figure.interiorSprite, figure.interiorAnim) = found.GetValueOrDefault(RoomSpriteType.Interior);
        (figure.exteriorSprite, figure.exteriorAnim) = found.GetValueOrDefault(RoomSpriteType.Exterior);
        figure.interiorDestroyedSprite = Sprite(RoomSpriteType.InteriorDestroyed);
        figure.exteriorDestroyedSprite = Sprite(RoomSpriteType.ExteriorDestroyed);
        figure.interiorActivateAnim = Animation(RoomSpriteType.InteriorActivate);
        figure.exteriorActivateAnim = Animation(RoomSpriteType.ExteriorActivate);
    }

    public void Walk(int roomDesignId, bool withActivation)
    {
        List<RoomDesignSprite> rows = RoomManager.Instance.GetRoomDesignSpritesWithRoomDesignId(roomDesignId, skinSetId == 0);
        foreach (RoomDesignSprite row in rows)
        {
            if (row.RoomSpriteType == RoomSpriteType.Loading || found.ContainsKey(row.RoomSpriteType)
                || (row.RaceId != 0 && row.RaceId != raceId)) continue;
            if (SkinFor(row, roomDesignId) is { } skin) found[row.RoomSpriteType] = (skin.Sprite, skin.Animation);
            else if (withActivation || !IsActivation(row.RoomSpriteType))
                found[row.RoomSpriteType] = (row.Sprite, AnimationManager.Instance.GetAnimationByID(row.AnimationId));
        }
        if (skinSetId == 0) return;
        // A set can bring pictures that the room never had.
        foreach (Skin skin in SkinManager.Instance.GetAllSkinsBySkinSetId(skinSetId))
        {
            if (skin.ReferenceId != roomDesignId || skin.SpriteType is SpriteType.None or SpriteType.Interior or SpriteType.Loading)
                continue;
            RoomSpriteType type = (RoomSpriteType)(skin.SpriteType - 1);
            int? replaced = IsActivation(type) ? skin.OriginalAnimationId : skin.OriginalSpriteId;
            if (replaced is null or 0 && !rows.Exists(row => row.RoomSpriteType == type)) found.TryAdd(type, (skin.Sprite, skin.Animation));
        }
    }

    private Skin? SkinFor(RoomDesignSprite row, int roomDesignId)
    {
        SpriteType type = (SpriteType)(row.RoomSpriteType + 1);
        return IsActivation(row.RoomSpriteType)
            ? SkinManager.Instance.GetSkinBySkinSetIdAndAnimationId(type, skinSetId, row.AnimationId, roomDesignId, raceId)
            : SkinManager.Instance.GetSkinBySkinSetIdAndSpriteId(type, skinSetId, row.SpriteId, roomDesignId, raceId);
    }

    private static bool IsActivation(RoomSpriteType type) => type is RoomSpriteType.InteriorActivate or RoomSpriteType.ExteriorActivate;
}
