/*
 * Holds the scene objects, the sticker list and the particle manager that belong to a ship's hull,
 * as public state beside the cells, rooms and crew in the rest of the class. Each method body here
 * is a single call to Pending.Note(), which gets none of the arguments.
 */
namespace Orvane.Game.Entities.Ship;

/// <summary>What the hull looks like.</summary>
public partial class ShipEntity
{
    /// <summary>
    /// Null until something assigns them, so a reader has to allow for a missing layer.
    /// </summary>
    public SceneObject? skinLayer, exteriorSkin, exteriorSkinSecondLayer;
    public SceneObject? stickerLayer, stickerShadowLayer, flagIcon, thrustAnimation;
    public List<StickerEntity> stickerEntities = [];
    public ShipSkinParticleManager? skinParticleManager;

    /// <summary>A ship without a skin gets a blank picture and no design.</summary>
    public virtual void UpdateSkin(SpriteDesign? skinSprite, ItemDesign? skinDesign) => Pending.Note();

    public void ActivateSkinParticle(ItemDesign? itemDesign) => Pending.Note();
    public virtual void CreateStickerEntities() => Pending.Note();
    public virtual void UpdateFleetFlagIcon() => Pending.Note();
    public void CreateOrRefreshThrusters() => Pending.Note();
    public void CreateDefaultThrusters() => Pending.Note();

    public void CreateEngineDustParticleWithTexture(SpriteDesign? spriteDesign, int layerIndex, bool withTexture) => Pending.Note();

    public virtual void SetShipExteriorOpacity(float alpha) => Pending.Note();
    public void SetShipSkinParticleOpacity(float alpha) => Pending.Note();
    public void SetRoomLayersOpacity(float alpha) => Pending.Note();
}
