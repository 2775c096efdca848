namespace Orvane.Game.Regional.League.Entrance;

/// <summary>
/// What the best three places bring, on a card each. The cards slide on by themselves; a swipe goes to the next or back, a touch of a dot
/// straight to its card.
/// </summary>
public sealed class ChinaLeagueRankRewardPagePanel : Component, IPointerListener
{
    private const float Interval = 3, SlideSeconds = 0.3f, Gap = 3;

    private readonly ChinaLeagueRankRewardCardItem[] _cardItems = [];
    private Tabs dots = null!;
    private float timer, _startDragX;
    private bool isDragged, _isScroll;

    /// <summary>The place of the card in the middle, from 0.</summary>
    public int Current { get; private set; }

    private float Width => Box.Size.X + Gap;

    public void OnPointer(PointerEvent e)
    {
        if (e.Moment is not (PointerMoment.DragStart or PointerMoment.Drag or PointerMoment.DragEnd)) return;
        e.IsHandled = true;
        float place = Box.FromScreen(e.Pixel).X;
        isDragged = e.Moment != PointerMoment.DragEnd;
        if (e.Moment == PointerMoment.DragStart) _startDragX = place;
        if (!isDragged && !e.IsCanceled && Math.Abs(_startDragX - place) >= Box.Size.X / 3) ScrollPage(_startDragX > place);
    }

    /// <param name="isLeft">The cards move to the left, and the next one comes.</param>
    public void ScrollPage(bool isLeft)
    {
        int side = isLeft ? 1 : -1;
        SceneObject leaving = _cardItems[Current].Object;
        SceneObject coming = _cardItems[Current = After(side)].Object;
        timer = 0;
        _isScroll = true;
        // The third card may still be on its way out.
        Stage.Tweens.StopAll(leaving);
        Stage.Tweens.StopAll(coming);
        coming.Box.Offset = new(side * Width, 0);
        leaving.Slide(new(-side * Width, 0), SlideSeconds);
        coming.Slide(Vector2.Zero, SlideSeconds).Then(() =>
        {
            dots.Open(Current);
            _isScroll = false;
        });
    }

    public void SetPage(int index)
    {
        if (_isScroll || index == Current) return;
        Current = index;
        timer = 0;
        PlaceCards();
    }

    protected override void Start()
    {
        PlaceCards();
        dots.Changed = SetPage;
    }

    protected override void Update()
    {
        if (isDragged) return;
        timer += Stage.Clock.Delta;
        if (timer >= Interval) ScrollPage(true);
    }

    private int After(int steps) => (Current + steps + _cardItems.Length) % _cardItems.Length;

    private void PlaceCards()
    {
        for (int side = -1; side <= 1; side++) _cardItems[After(side)].Object.Box.Offset = new(side * Width, 0);
    }
}
