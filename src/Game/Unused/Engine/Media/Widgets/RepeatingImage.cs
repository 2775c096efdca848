namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>One of two strips side by side that move left for ever.</summary>
public sealed class RepeatingImage : Component
{
    /// <summary>The speed of the picture, in units a second.</summary>
    public float scrollSpeed;

    private float groundHorizontalLength;

    public void SetSpeed(float speed) => scrollSpeed = speed;

    /// <summary>Moves this strip behind the other one.</summary>
    public void RepositionBackground() => Box.Position += new Vector2(2 * groundHorizontalLength, 0);

    protected override void Awake() => groundHorizontalLength = Box.Size.X;

    protected override void Update()
    {
        if (Box.Position.X < -groundHorizontalLength) RepositionBackground();
        else Box.Position -= new Vector2(scrollSpeed * Stage.Clock.Delta, 0);
    }
}
