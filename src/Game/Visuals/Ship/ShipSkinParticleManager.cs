namespace Orvane.Game.Visuals.Ship;

/// <summary>What some skins of a ship have around them: snow, colours, a galaxy.</summary>
public sealed class ShipSkinParticleManager : Component
{
    /// <summary>Without a design the effect ends.</summary>
    public void ActivateSkinParticle(ShipEntity shipEntity, ItemDesign? itemDesign) => Pending.Note();

    public void ActivateGalaxySkin(Vector2 textureSize, SceneObject exteriorSkin) => Pending.Note();
    public void DeactivateGalaxySkin() => Pending.Note();
    public void Deactivate() => Pending.Note();
    public void OnShipOpacityChanged(float alpha) => Pending.Note();
}
