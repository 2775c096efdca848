using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Crew;

/// <summary>A line around the shape of a picture, and what else makes it stand out.</summary>
public class SpriteOutline : Component
{
    private const float BleedDuration = 0.35f, BleedRise = 0.07f, BleedStart = 0.64f, BleedPeak = 0.8f;
    private const float GoldenEffectIntensity = 0.25f, TintWhiteEffectIntensity = 1;

    private Tween? bleeding;
    private Image[]? own;

    public virtual Color OutlineColor
    {
        get;
        set
        {
            field = value;
            UpdateColor();
        }
    } = Color.Black;

    public virtual float OutlineSize
    {
        get;
        set
        {
            field = value;
            UpdateColor();
        }
    } = 1;

    public bool GoldenEffectActive { get; private set; }
    public bool EnableGoldenEffect { set => ShowGoldenEffect(value); }
    public bool EnableTintWhiteEffect { set => ShowTintWhiteEffect(value); }

    /// <summary>What has the outline. Whoever bleeds asks for it in each frame.</summary>
    protected virtual Image[] Pictures => (own ??= Object.Get<Image>() is { } picture ? [picture] : null) ?? [];

    /// <summary>A short red rim: somebody was hurt.</summary>
    public virtual void Bleed()
    {
        bleeding?.Stop();
        bleeding = Bleed(BleedStart, BleedPeak, BleedRise).Then(() => bleeding = Bleed(BleedPeak, 0, BleedDuration));
    }

    public virtual void SetBleedValue(float opacity) => Set(ShaderController.InnerOutlineFadeRange, opacity);

    public virtual void UpdateColor()
    {
        Set(ShaderController.PixelOutlineWidth, OutlineSize);
        Set(ShaderController.PixelOutlineColor, OutlineColor);
    }

    /// <summary>A metal sheen for who has been strengthened.</summary>
    public virtual void ShowGoldenEffect(bool enable)
    {
        GoldenEffectActive = enable;
        Set(ShaderController.MetalFadeRange, enable ? GoldenEffectIntensity : 0);
    }

    public virtual void ShowTintWhiteEffect(bool enable)
    {
        Set(ShaderController.SineGlowFade, enable ? TintWhiteEffectIntensity : 0);
    }

    /// <summary>Draws the picture plainly again.</summary>
    public virtual void UnsetMaterial()
    {
        foreach (Image picture in Pictures) picture.Material = null;
    }

    protected override void Awake()
    {
        AddMaterial();
        UpdateColor();
    }

    /// <summary>Adds the material without which the values do nothing.</summary>
    protected void AddMaterial()
    {
        foreach (Image picture in Pictures) picture.Material ??= Stage.Templates.FindMaterial("Border");
    }

    protected void Set(int value, float number)
    {
        foreach (Image picture in Pictures) picture.Values.Set(value, number);
    }

    protected void Set(int value, Color color)
    {
        foreach (Image picture in Pictures) picture.Values.Set(value, color);
    }

    private Tween Bleed(float from, float to, float seconds) =>
        Stage.Tweens.Change(Object, seconds, share => SetBleedValue(float.Lerp(from, to, share)));
}
