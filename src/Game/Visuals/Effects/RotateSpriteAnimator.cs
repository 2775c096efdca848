namespace Orvane.Game.Visuals.Effects;

/// <summary>Spins a picture.</summary>
public sealed class RotateSpriteAnimator : Component
{
    /// <summary>Starts by itself.</summary>
    public bool autoInit;

    /// <summary>In degrees a second.</summary>
    public float rotateVectorZ;

    public void Initialize() => Pending.Note();
}
