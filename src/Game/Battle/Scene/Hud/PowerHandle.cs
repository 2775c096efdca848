namespace Orvane.Game.Battle.Scene.Hud;

/// <summary>Gives a room power by a drag up and takes it by one down: a unit at a time, and no faster than the player can follow.</summary>
public sealed class PowerHandle : Component, IPointerListener
{
    /// <summary>In units of the display.</summary>
    private const float Step = 10;

    private const float GrowSeconds = 0.5f;
    private const double Delay = 0.2;

    /// <summary>Grows while the player drags.</summary>
    public SceneObject? gauge;

    private float way;
    private double rested;
    private bool hasMoved;

    /// <summary>Told of each unit: 1 or -1.</summary>
    public Action<int>? Moved { get; set; }

    /// <summary>A press that trembled, but didn't lead as far as a unit.</summary>
    public Action<PointerEvent>? Pressed { get; set; }

    public Action? Began { get; set; }
    public Action? Ended { get; set; }

    void IPointerListener.OnPointer(PointerEvent e)
    {
        if (e.Moment is not (PointerMoment.DragStart or PointerMoment.Drag or PointerMoment.DragEnd)) return;
        e.IsHandled = true;
        if (e.Moment != PointerMoment.Drag)
        {
            way = 0;
            rested = 0;
            bool begins = e.Moment == PointerMoment.DragStart;
            gauge?.Grow(begins ? 2 : 1, GrowSeconds).With(Ease.Linear);
            (begins ? Began : Ended)?.Invoke();
            if (!begins && !hasMoved && !e.IsCanceled && Box.Rect.Contains(Box.FromScreen(e.Pixel))) Pressed?.Invoke(e);
            hasMoved = false;
            return;
        }
        way -= e.Delta.Y / Object.GetAbove<Canvas>()!.Scale;
        if (Math.Abs(way) <= Step || Stage.Clock.RealNow < rested) return;
        hasMoved = true;
        Moved?.Invoke(Math.Sign(way));
        way = 0;
        rested = Stage.Clock.RealNow + Delay;
    }
}
