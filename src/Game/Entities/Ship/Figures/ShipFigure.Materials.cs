using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Ship.Figures;

/// <summary>How the skin is painted.</summary>
public partial class ShipFigure
{
    /// <summary>The ship's own rainbow, while its skin has one.</summary>
    private Material? instanceUberMaterial;

    /// <summary>What rooms have on the hull is painted with it.</summary>
    public void SwitchExteriorSkinMaterial(ExteriorSkinMaterialType materialType)
    {
        if (exteriorSkin?.Get<Image>() is not { } skin) return;
        instanceUberMaterial = materialType == ExteriorSkinMaterialType.UberRainbow
            ? Stage.Templates.FindMaterial("UberRainbow")?.Copy() : null;
        skin.Material = instanceUberMaterial ?? Paint.Skin;
        WrapAll();
        SyncCustomMaterialSetting();
    }

    /// <summary>Takes the ship's paint over from its record.</summary>
    public void SyncCustomMaterialSetting()
    {
        if (Record is { } ship) SyncCustomMaterialSetting(ship.HueValue, ship.SaturationValue, ship.BrightnessValue, ship.SkinOpacityValue);
    }

    public void SyncCustomMaterialSetting(float hue, float saturation, float brightness, float opacity)
    {
        instanceUberMaterial?.Set(ShaderController.HueRange, hue);
        instanceUberMaterial?.Set(ShaderController.SaturationFloat, saturation);
        instanceUberMaterial?.Set(ShaderController.RainbowBrightnessFloat, 1 + Math.Clamp(10 * brightness, 0, 1));
        instanceUberMaterial?.Set(ShaderController.FullDistortionFadeRange, opacity);
    }
}
