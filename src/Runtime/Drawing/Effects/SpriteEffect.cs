using System.Numerics;

namespace Orvane.Runtime;

/// <summary>What the effect shader does to one sprite. Amounts go from 0 to 1 unless told otherwise.</summary>
public struct SpriteEffect
{
    /// <summary>Multiplied with the sprite's color.</summary>
    public Color Tint = Color.White;

    /// <summary>Shown in place of the sprite's own texture.</summary>
    public Texture? Texture;

    public Color OutlineColor = Color.Black;

    /// <summary>How wide the outline is, in pixels of the picture.</summary>
    public float OutlineWidth;

    /// <summary>A red rim inside the shape.</summary>
    public float Bleed;

    /// <summary>A golden sheen.</summary>
    public float Metal;

    /// <summary>White that comes and goes, and the glow color doing so.</summary>
    public float Whiteness, Glow;
    public Color GlowColor = Color.White;

    /// <summary>Added to the colors; a whole turn of the hue is 1.</summary>
    public float Hue, Saturation, Brightness;

    /// <summary>How much of a wandering rainbow lies over the sprite, and how bright it is.</summary>
    public float Rainbow, RainbowBrightness = 1;

    /// <summary>Below 1 the sprite wavers and dissolves.</summary>
    public float Presence = 1;

    private float outlineFade = 1;

    public SpriteEffect() { }

    /// <summary>The sprite's own values count before those of its material; without a material neither does anything.</summary>
    public SpriteEffect(Material? material, ValueSet? own) : this()
    {
        if (material == null) return;
        Read(material);
        if (own != null) Read(own);
        OutlineColor = OutlineColor.Faded(outlineFade);
    }

    public readonly bool HasOutline => OutlineWidth >= 0.5f;

    /// <summary>True when a texture and a color are all that the sprite needs.</summary>
    public readonly bool IsPlain => !HasOutline && Bleed == 0 && Metal == 0 && Whiteness == 0 && Glow == 0 && Hue == 0
        && Saturation == 0 && Brightness == 0 && Rainbow == 0 && Presence == 1;

    private void Read(ValueSet values)
    {
        foreach (ref readonly ValueSet.Entry entry in values.Entries)
        {
            float number = entry.Value.X;
            switch ((EffectValue)entry.Id)
            {
                case EffectValue.Tint: Tint = ColorOf(entry.Value); break;
                case EffectValue.MainTexture: Texture = entry.Texture; break;
                case EffectValue.PixelOutlineColor or EffectValue.OuterOutlineColor: OutlineColor = ColorOf(entry.Value); break;
                case EffectValue.PixelOutlineWidth or EffectValue.OuterOutlineWidth: OutlineWidth = number; break;
                case EffectValue.OuterOutlineFade: outlineFade = number; break;
                case EffectValue.InnerOutlineFade: Bleed = number; break;
                case EffectValue.MetalFade: Metal = number; break;
                case EffectValue.SineGlowFade: Whiteness = number; break;
                case EffectValue.PingPongGlowFade: Glow = number; break;
                case EffectValue.PingPongGlowTo: GlowColor = ColorOf(entry.Value); break;
                case EffectValue.Hue: Hue = number; break;
                case EffectValue.Saturation: Saturation = number; break;
                case EffectValue.Brightness: Brightness = number; break;
                case EffectValue.RainbowFade: Rainbow = number; break;
                case EffectValue.RainbowBrightness: RainbowBrightness = number; break;
                case EffectValue.FullDistortionFade: Presence = number; break;
            }
        }
    }

    private static Color ColorOf(in Vector4 value) => new(value.X, value.Y, value.Z, value.W);
}
