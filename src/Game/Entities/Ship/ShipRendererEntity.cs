namespace Orvane.Game.Entities.Ship;

/// <summary>A ship in the world.</summary>
public class ShipRendererEntity : ShipEntity
{
    /// <summary>The skin is drawn with a rainbow of its own.</summary>
    public bool UberSkinMaterial { get; private set; }

    public void SwitchExteriorSkinMaterial(ExteriorSkinMaterialType materialType) => Pending.Note();

    /// <summary>Takes the ship's paint over from its record.</summary>
    public void SyncCustomMaterialSetting() => Pending.Note();

    public void SyncCustomMaterialSetting(float hue, float saturation, float brightness, float opacity) => Pending.Note();
}
