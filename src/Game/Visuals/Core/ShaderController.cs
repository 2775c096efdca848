/*
 * Looks up the number of each effect value by its name once and keeps it in a static field.
 * SpriteOutline hands such a number to a picture's Values.Set, together with a float or a color.
 */
namespace Orvane.Game.Visuals.Core;

/// <summary>The numbers of the values that the sprite effects read. Setting one by its number saves looking for its name.</summary>
public static class ShaderController
{
    /// <summary>
    /// The text in quotes decides which value is meant, and the field's name can differ from it:
    /// OuterOutlineColorColor stands for "_OuterOutlineColor".
    /// </summary>
    public static readonly int
        PixelOutlineColor = ValueNames.IdOf("_PixelOutlineColor"),
        PixelOutlineWidth = ValueNames.IdOf("_PixelOutlineWidth"),
        OuterOutlineColorColor = ValueNames.IdOf("_OuterOutlineColor"),
        OuterOutlineWidthFloat = ValueNames.IdOf("_OuterOutlineWidth"),
        OuterOutlineFadeRange = ValueNames.IdOf("_OuterOutlineFade"),
        InnerOutlineFadeRange = ValueNames.IdOf("_InnerOutlineFade"),
        MetalFadeRange = ValueNames.IdOf("_MetalFade"),
        SineGlowFade = ValueNames.IdOf("_SineGlowFade"),
        PingPongGlowFade = ValueNames.IdOf("_PingPongGlowFade"),
        PingPongGlowTo = ValueNames.IdOf("_PingPongGlowTo"),
        HueRange = ValueNames.IdOf("_Hue"),
        SaturationFloat = ValueNames.IdOf("_Saturation"),
        RainbowBrightnessFloat = ValueNames.IdOf("_RainbowBrightness"),
        FullDistortionFadeRange = ValueNames.IdOf("_FullDistortionFade");
}
