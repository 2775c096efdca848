namespace Orvane.Game.Engine.Media.Layouts;

/// <summary>A panel at the lower edge that goes down and up with the hand that drags a list in it.</summary>
public sealed class ScrollerInsetResizer : Component, IResizeListener
{
    public List<ScrollArea> referenceScrollRects = [];
    public SceneObject referenceRect = null!;
    public float minSize, maxSize;

    /// <summary>0 is up, 1 is down.</summary>
    public float startingPosition;

    private float _startingInputYPos, _startingCurrentY;

    private float Way => Math.Max(0, maxSize - minSize);

    void IResizeListener.OnResize() => SetHeight();

    protected override void Start()
    {
        SetHeight();
        Box.Offset = Box.Offset with { Y = -Way * Math.Clamp(startingPosition, 0, 1) };
        foreach (ScrollArea list in referenceScrollRects) list.Changed += _ => Follow(list);
    }

    protected override void Update()
    {
        if (Stage.Pointer.WasPressed()) BeginDrag();
    }

    private void SetHeight() => Box.Size = Box.Size with { Y = referenceRect.Box.Size.Y - minSize };

    private void BeginDrag()
    {
        _startingInputYPos = Stage.Pointer.Pixel.Y;
        _startingCurrentY = Math.Abs(Box.Offset.Y);
    }

    private void Follow(ScrollArea list)
    {
        if (!Stage.Pointer.IsDown() && Stage.Pointer.Fingers == 0) return;
        // Only a list at its beginning takes the panel along.
        if (Box.Offset.Y == 0 && list.Scroll.Y > 0)
        {
            BeginDrag();
            return;
        }
        // Pixels are counted downward.
        float down = (Stage.Pointer.Pixel.Y - _startingInputYPos) / (Object.GetAbove<Canvas>()?.Scale ?? 1) + _startingCurrentY;
        Box.Offset = Box.Offset with { Y = -Math.Clamp(down, 0, Way) };
    }
}
