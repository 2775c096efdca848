namespace Orvane.Game.Visuals.Background;

/// <summary>Carries something across the sky. Set it up, then start it with <see cref="Initialize"/>.</summary>
public sealed class AnimatedMotionController : Component
{
    /// <summary>From -1 at one side to 1 at the other.</summary>
    public float position;

    /// <summary>1 or -1.</summary>
    public int moveDir = 1;

    public float zPos = 200;
    public float rotation;

    /// <summary>One crossing takes 30 seconds at 1.</summary>
    public float speed = 1;

    public bool rotates;

    /// <summary>How far the sides are from the middle.</summary>
    public float xScale = 1000;

    public Action? OnCompletedAnim;

    public void Initialize() => Pending.Note();
}
