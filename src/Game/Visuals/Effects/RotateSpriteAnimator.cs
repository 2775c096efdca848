namespace Orvane.Game.Visuals.Effects;

/// <summary>Spins a picture.</summary>
public sealed class RotateSpriteAnimator : Component
{
    /// <summary>The animation starts by itself.</summary>
    public bool autoInit;

    /// <summary>In degrees a second; counts once it was initialized.</summary>
    public float rotateVectorZ;

    private float speed;

    public void Initialize() => speed = rotateVectorZ;

    protected override void OnEnable()
    {
        if (autoInit && speed == 0) Initialize();
    }

    protected override void Update() => Box.Rotation += speed * Stage.Clock.Delta;
}
