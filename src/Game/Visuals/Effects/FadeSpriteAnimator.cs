using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets a picture breathe between opaque and faint.</summary>
public class FadeSpriteAnimator : Pulse
{
    private const float FullColor = 255;

    /// <summary>The animation starts by itself.</summary>
    public bool autoInit;

    /// <summary>Off, it is only prepared when it appears.</summary>
    public bool autoAnimate = true;

    /// <summary>Clear it to end the pulse.</summary>
    public bool animating;

    public bool useOriginalColors;
    public float minFade, maxFade = 1;

    /// <summary>Seconds from one end to the other.</summary>
    public float animTime = 1;

    /// <summary>The color, from 0 to 255.</summary>
    public float r = FullColor, b = FullColor, g = FullColor;

    /// <summary>Begins the pulse, or begins it anew.</summary>
    public void Initialize()
    {
        if (useOriginalColors) (r, g, b) = OwnColor();
        animating = true;
        Begin(maxFade, new(minFade, animTime), new(maxFade, animTime));
    }

    protected override void OnEnable()
    {
        if (autoInit) Initialize();
        animating = autoAnimate;
    }

    protected override void OnDisable() => animating = false;

    protected override void Update()
    {
        if (animating) base.Update();
    }

    protected override void Show(float value) =>
        SpriteRendererOverride.SetColor(Object, r / FullColor, g / FullColor, b / FullColor, value);

    private (float R, float G, float B) OwnColor()
    {
        Color own = SpriteRendererOverride.GetColor(Object);
        return (own.R * FullColor, own.G * FullColor, own.B * FullColor);
    }
}
