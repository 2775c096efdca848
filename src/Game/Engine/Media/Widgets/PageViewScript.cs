namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Pages side by side, of which one is seen. A swing of a third of a page turns to the next, and so does the wheel.</summary>
public sealed partial class PageViewScript : ScrollArea
{
    private const float passedWidthFactor = 3, GlideSeconds = 0.15f, PushRest = 0.2f;

    public Action<int>? onPageViewChangedDelegate, onPagePosStartChangeDelegate;
    public Action? OnEndDragDelegate;

    private float beginStartPosX;
    private double pushedLast = double.NegativeInfinity;
    private bool isDragged;
    private Tween? glide;

    public int currentPageIndex { get; private set; }

    private Tiles Grid => Content.Get<Tiles>()!;

    /// <summary>The page that is mostly seen, from 0.</summary>
    public int ComputeCurrentPageIndex()
    {
        float page = Grid.Tile.X;
        float place = Scroll.X;
        float third = page / passedWidthFactor;
        int left = (int)Math.Abs(place / page);
        bool isNext = place >= beginStartPosX ? place > page * left + third : place > page * (left + 1) - third;
        return Math.Clamp(left + (isNext ? 1 : 0), 0, Math.Max(0, Content.Children.Count - 1));
    }

    /// <summary>Pages count from 1 here.</summary>
    public void ScrollToPage(int page, bool animate, float duration)
    {
        GlideTo(page - 1, animate ? duration : 0);
        onPageViewChangedDelegate?.Invoke(currentPageIndex);
    }

    public override void OnPointer(PointerEvent e)
    {
        if (e.Moment == PointerMoment.Wheel)
        {
            e.IsHandled = true;
            int next = Math.Clamp(currentPageIndex + Math.Sign(e.Aside - e.Wheel), 0, Math.Max(0, Content.Children.Count - 1));
            // One push of a touchpad comes in many parts, with pauses towards its end, and a slow game hears of them late. Only a wheel
            // always turns by whole notches.
            bool goesOn = Stage.Clock.RealNow - pushedLast < PushRest + Stage.Clock.RealDelta;
            if (goesOn || e.Aside != 0 || !float.IsInteger(e.Wheel)) pushedLast = Stage.Clock.RealNow;
            if (next != currentPageIndex && !goesOn && glide is not { IsDone: false }) ScrollToPage(next + 1, animate: true, GlideSeconds);
            return;
        }
        base.OnPointer(e);
        switch (e.Moment)
        {
            case PointerMoment.DragStart when e.IsHandled:
                glide?.Stop();
                isDragged = true;
                beginStartPosX = Scroll.X;
                break;
            case PointerMoment.Drag when isDragged:
                UpdatePage();
                break;
            case PointerMoment.DragEnd when isDragged:
                isDragged = false;
                UpdatePage();
                GlideTo(currentPageIndex, GlideSeconds);
                break;
        }
    }

    protected override void Awake()
    {
        base.Awake();
        Horizontal = true;
        Vertical = false;
    }

    protected override float LengthOf(int axis) => axis == 0 ? Content.Children.Count * (Grid.Tile.X + Grid.Gap.X) : base.LengthOf(axis);

    private void UpdatePage()
    {
        int index = ComputeCurrentPageIndex();
        if (index == currentPageIndex) return;
        currentPageIndex = index;
        onPageViewChangedDelegate?.Invoke(index);
    }

    private void GlideTo(int index, float seconds)
    {
        currentPageIndex = index;
        Vector2 end = new((Grid.Tile.X + Grid.Gap.X) * index, 0);
        onPagePosStartChangeDelegate?.Invoke(index);
        glide?.Stop();
        if (seconds > 0)
            glide = Stage.Tweens.Value(Object, Scroll.X, end.X, seconds, x => Scroll = new(x, 0)).Then(() => OnEndDragDelegate?.Invoke());
        else
        {
            Scroll = end;
            OnEndDragDelegate?.Invoke();
        }
    }
}
