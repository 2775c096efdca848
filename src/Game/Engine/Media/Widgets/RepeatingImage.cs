namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>One of two strips side by side that move left for ever.</summary>
public sealed class RepeatingImage : Component
{
    /// <summary>In units a second.</summary>
    public float scrollSpeed;

    private float groundHorizontalLength;

    public void SetSpeed(float speed) => scrollSpeed = speed;

    protected override void Awake() => groundHorizontalLength = Box.Size.X;

    protected override void Update()
    {
        bool isOut = Box.Position.X < -groundHorizontalLength;
        Box.Position += new Vector2(isOut ? 2 * groundHorizontalLength : -scrollSpeed * Stage.Clock.Delta, 0);
    }
}
