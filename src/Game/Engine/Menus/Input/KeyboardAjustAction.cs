namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Where something goes while the keyboard is on the screen. A margin of 0 stays as it is.</summary>
public sealed class KeyboardAjustAction : Component
{
    private Vector2 _originalPos;

    public float Top { get; set; }
    public float Left { get; set; }
    public float Right { get; set; }
    public float Bottom { get; set; }

    public Vector2 Position { get; set; }
    public bool usingPosition { get; set; }

    public void Action()
    {
        if (usingPosition)
        {
            Box.Offset = Position;
            return;
        }
        if (Top != 0) Box.Top(Top);
        if (Left != 0) Box.Left(Left);
        if (Right != 0) Box.Right(Right);
        if (Bottom != 0) Box.Bottom(Bottom);
    }

    public void Reset() => Box.Offset = _originalPos;

    protected override void Start() => _originalPos = Box.Offset;
}
