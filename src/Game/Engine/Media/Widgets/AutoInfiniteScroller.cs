namespace Orvane.Game.Engine.Media.Widgets;

/// <summary>Rolls what is longer than its window slowly past the player, and begins again.</summary>
public sealed class AutoInfiniteScroller : Component
{
    public bool verticalScroll;

    /// <summary>Units a second.</summary>
    public float scrollSpeed = 10;

    /// <summary>How long the text rests at both ends.</summary>
    public float delay = 3;

    private float delayTimer;

    private ScrollArea Area => Object.Get<ScrollArea>()!;
    private int Axis => verticalScroll ? 1 : 0;
    private float Room => Area.Content.Box.Size[Axis] - Area.Box.Size[Axis];

    public void ResetPosition()
    {
        Area.Scroll = default;
        delayTimer = delay;
    }

    public void Move()
    {
        Vector2 place = Area.Scroll;
        place[Axis] = Math.Min(place[Axis] + scrollSpeed * Stage.Clock.Delta, Room);
        Area.Scroll = place;
        if (place[Axis] >= Room) delayTimer = delay;
    }

    protected override void OnEnable() => ResetPosition();

    protected override void Update()
    {
        if (Room <= 0) return;
        if (delayTimer > 0) delayTimer -= Stage.Clock.Delta;
        else if (Area.Scroll[Axis] >= Room) ResetPosition();
        else Move();
    }
}
