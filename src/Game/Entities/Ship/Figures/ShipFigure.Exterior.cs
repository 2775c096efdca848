using Orvane.Game.Entities.Ship.Skins;
using Orvane.Game.Visuals.Ship;

namespace Orvane.Game.Entities.Ship.Figures;

/// <summary>What the hull looks like.</summary>
public partial class ShipFigure
{
    /// <summary>The skin that shows a galaxy instead of a picture.</summary>
    public const string HARDCODED_GALAXY_SKIN_KEY = "Ovs_Galaxy_KS_Skin";

    /// <summary>Stickers lie over the hull, over what rooms have on it, and over the skins of both.</summary>
    private const int StickerOrder = 3;

    private SpriteDesign? roomSkin, driftingSkin;

    public SceneObject? skinLayer, exteriorSkin, exteriorSkinSecondLayer;
    public SceneObject? stickerLayer, stickerShadowLayer, flagIcon, thrustAnimation;
    public List<StickerEntity> stickerEntities = [];
    public ShipSkinParticleManager? skinParticleManager;

    /// <summary>As large as it takes to cover the hull, in the skin's own proportions.</summary>
    public static Vector2 CoveringSize(Vector2 hull, Vector2 skin) =>
        skin.X <= 0 || skin.Y <= 0 ? hull : skin * Math.Max(hull.X / skin.X, hull.Y / skin.Y);

    /// <summary>A ship without a skin gets a blank picture and no design.</summary>
    public void UpdateSkin(SpriteDesign? skinSprite, ItemDesign? skinDesign)
    {
        if (exteriorSkin?.Get<Image>() is not { } skin) return;
        skin.Show(skinSprite);
        skin.Box.Size = CoveringSize(shipExterior!.Box.Size, skinSprite == null ? default : new(skinSprite.Width, skinSprite.Height));
        if (exteriorSkinSecondLayer?.Get<SkinParallaxController>() is { } parallax)
        {
            parallax.refShipSize = skin.Box.Size;
            driftingSkin = skinDesign?.ItemDesignKey.Contains("parallax", StringComparison.OrdinalIgnoreCase) == true
                ? skinDesign.SkinParticleSprite : null;
            exteriorSkinSecondLayer.Active = driftingSkin != null;
            if (driftingSkin != null) parallax.UpdateSprite(driftingSkin);
        }
        if (!skinParticleManager.Exists()) return;
        skinParticleManager.InitWithShipEntity(this);
        if (skinSprite?.SpriteKey.StartsWith(HARDCODED_GALAXY_SKIN_KEY, StringComparison.Ordinal) == true)
            skinParticleManager.ActivateGalaxySkin(new(skinSprite.Width, skinSprite.Height), exteriorSkin);
        else skinParticleManager.DeactivateGalaxySkin();
    }

    /// <summary>Lays the hull's skin over what rooms have on the hull, at the same place.</summary>
    public void UpdateAllRoomExteriorSkins(SpriteDesign? skinSprite)
    {
        roomSkin = skinSprite;
        WrapAll();
    }

    private void WrapAll()
    {
        foreach (RoomExterior part in exteriorWeaponsLayer?.GetAllBelow<RoomExterior>() ?? []) Wrap(part.Object);
    }

    /// <summary>What comes to the hull later gets the same skin.</summary>
    internal void Wrap(SceneObject exterior)
    {
        if (!shipExterior.Exists() || !exteriorSkin.Exists() || exterior.Get<RoomExterior>() is not { } part) return;
        Lay(part.depth, driftingSkin);
        Lay(part.skin, roomSkin);

        void Lay(SceneObject layer, SpriteDesign? sprite)
        {
            Image picture = layer.Get<Image>()!;
            picture.Show(sprite);
            picture.Material = exteriorSkin.Get<Image>()!.Material;
            layer.Box.Size = exteriorSkin.Box.Size;
            layer.Box.WorldPosition = exteriorSkin.Box.WorldPosition;
        }
    }

    public void ActivateSkinParticle(ItemDesign? itemDesign) => skinParticleManager?.ActivateSkinParticle(this, itemDesign);

    /// <summary>Puts the record's stickers onto the hull. Those of unknown designs are left out.</summary>
    public void CreateStickerEntities()
    {
        ClearStickers();
        foreach (OvSticker sticker in Record?.UsedStickers ?? [])
            if (AddSticker(sticker) is { } entity) stickerEntities.Add(entity);
    }

    public void ClearStickers()
    {
        stickerEntities.ForEach(static sticker => sticker.DestroySticker());
        stickerEntities.Clear();
    }

    /// <summary>Puts a sticker over those that are there already.</summary>
    public StickerEntity? AddSticker(OvSticker sticker)
    {
        if (!stickerLayer.Exists() || sticker.ItemDesign is not { } design) return null;
        Image picture = stickerLayer.AddPicture(design.ItemDesignName, design.LogoSprite, "Exterior", StickerOrder);
        picture.Box.Scale = new(sticker.Scale);
        picture.Box.Offset = new(sticker.xPos, sticker.yPos);
        // Without paint: a sticker keeps its own colors.
        if (design.Metadata is { StickerShine: true }) picture.Material = Stage.Templates.FindMaterial("ShineOnly")?.Copy();
        StickerEntity entity = picture.Object.Add<StickerEntity>();
        entity.OvSticker = sticker;
        return entity;
    }

    /// <summary>Shows the fleet's sign; a ship without a fleet has none.</summary>
    public void UpdateFleetFlagIcon()
    {
        if (!flagIcon.Exists() || Record is not { } ship) return;
        flagIcon.Active = ship.AllianceId != 0;
        if (ship.AllianceId == 0 || ship.ShipDesign is not { } hull) return;
        flagIcon.SetImageSprite(ship.AllianceSprite);
        // The tables count from the upper left corner of the hull's cells. The flag is mirrored with the hull.
        flagIcon.Box.Position = new(hull.FlagX - (float)Ship.Width / 2, (float)Ship.Height / 2 - hull.FlagY);
    }

    public void SetShipExteriorOpacity(float alpha)
    {
        foreach (SceneObject? layer in (ReadOnlySpan<SceneObject?>)[shipExterior, exteriorWeaponsLayer])
            if (layer.Exists()) layer.Alpha = alpha;
        SetShipSkinParticleOpacity(alpha);
    }

    public void SetShipSkinParticleOpacity(float alpha) => skinParticleManager?.OnShipOpacityChanged(alpha);

    public void SetRoomLayersOpacity(float alpha)
    {
        foreach (SceneObject? layer in (ReadOnlySpan<SceneObject?>)[roomLayer, frameLayer])
            if (layer.Exists()) layer.Alpha = alpha;
    }
}
