namespace Orvane.Game.Visuals.Effects;

/// <summary>Lets a picture pulse between opaque and faint.</summary>
public sealed class FadeSpriteAnimator : Component
{
    /// <summary>Starts by itself.</summary>
    public bool autoInit;

    /// <summary>Clear it to end the pulse.</summary>
    public bool animating;

    public bool useOriginalColors;
    public float minFade, maxFade = 1;

    /// <summary>Seconds from one end to the other.</summary>
    public float animTime = 1;

    /// <summary>The colour, from 0 to 255.</summary>
    public float r = 255, g = 255, b = 255;

    /// <summary>Begins the pulse, or begins it anew.</summary>
    public void Initialize() => Pending.Note();
}
