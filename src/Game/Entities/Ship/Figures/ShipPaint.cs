using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Entities.Ship.Figures;

/// <summary>How a ship is painted: what its hull and its rooms share, and what its skin does.</summary>
public sealed class ShipPaint
{
    public Material Hull { get; } = new("HSBMaterial");
    public Material Skin { get; } = new("BlendModeRamp");

    public void Apply(OvShip? ship)
    {
        if (ship != null) Apply(ship.HueValue, ship.SaturationValue, ship.BrightnessValue, ship.SkinOpacityValue);
    }

    public void Apply(float hue, float saturation, float brightness, float opacity)
    {
        foreach (Material material in (ReadOnlySpan<Material>)[Hull, Skin])
        {
            material.Set(ShaderController.HueRange, hue);
            material.Set(ShaderController.SaturationFloat, saturation);
            material.Set("_Brightness", brightness);
        }
        Skin.Set("_Color", Color.White with { A = opacity });
    }
}
