namespace Orvane.Game.Entities.Ship.Skins;

public sealed partial class ShipSkinParticleManager
{
    /// <summary>The effect that is on, if there is one.</summary>
    public SceneObject? GetCurrentActiveSkin() => _currentActiveSkin;
    public void Deactivate() => ActiveSkin(SkinParticleType.None);
}
