using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Visuals.Ship;

/// <summary>The flame of a thruster, which changes and trembles 60 times a second, and what flies away from it.</summary>
public abstract class FlameAnimator : Component
{
    public OvAnimation? anim;

    /// <summary>How far the flame trembles to each side.</summary>
    public float animationDist;

    public SpriteDesign? particleSprite;

    private Vector2? origin;
    private EvenSteps steps;
    private int currentSprite;

    protected bool IsBurning { get; set; }

    /// <summary>Null before there is one, and where nothing shall fly.</summary>
    protected Particles? Exhaust { get; private set; }

    protected abstract Image? Flame { get; }

    /// <summary>
    /// How large an engine's sparks are, and how much its flame trembles, for each unit of the hull's thrust. Null leaves that as it is.
    /// </summary>
    internal static (float Size, float? Tremble) SparksOf(ShipDesign hull) => hull.ThrustParticleSpriteId switch
    {
        110 or 454 => (0, null),
        1274 => (16.8f, 4),
        1275 => (12.8f, 3),
        _ => (4, 2),
    };

    /// <summary>Burns as the hull's engines do.</summary>
    public void BurnLike(ShipDesign hull)
    {
        anim = AnimationManager.Instance.GetAnimationByID(hull.ThrustLineAnimationId);
        particleSprite = hull.ThrustParticleSprite;
        if (SparksOf(hull).Tremble is { } tremble) animationDist = hull.ThrustScale * tremble;
    }

    protected void Light()
    {
        // Where it was built, not where it trembled to.
        origin ??= Box.Position;
        Flame?.SetImageSprite(anim?.FirstFrame);
        IsBurning = true;
    }

    protected Particles CreateExhaust(string template, SceneObject parent)
    {
        RemoveExhaust();
        Exhaust = Stage.Templates.Create(template, parent).Get<Particles>()!;
        Exhaust.Sprite = particleSprite?.EngineSprite;
        return Exhaust;
    }

    protected void RemoveExhaust()
    {
        if (Exhaust.Exists()) Exhaust.Object.Destroy();
        Exhaust = null;
    }

    protected override void Update()
    {
        int passed = IsBurning ? steps.Take(Stage.Clock.Delta) : 0;
        if (passed == 0 || origin is not { } place) return;
        Box.Position = place + new Vector2(Tremble(), Tremble());
        if (anim?.AnimationSprites is not { Count: > 1 } frames || Flame is not { } flame) return;
        currentSprite = (currentSprite + passed) % frames.Count;
        flame.Sprite = frames[currentSprite]?.EngineSprite;
    }

    private float Tremble() => animationDist * (2 * Random.Shared.NextSingle() - 1);
}
