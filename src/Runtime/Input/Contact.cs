using System.Numerics;

namespace Orvane.Runtime;

/// <summary>A button of the mouse, or a finger: follows each press from the first touch to what becomes of it.</summary>
internal sealed class Contact(Stage stage, PointerRoute route, PointerButton button)
{
    /// <summary>A hand that trembles does so for longer on a larger screen: a press may stray by a share of its height.</summary>
    private const float LeastStray = 8, Stray = 1 / 70f;

    private const double HoldSeconds = 0.3;

    private SceneObject? pressed, presser, dragged, clickedBefore;
    private Vector2 pixel, pressedAt, clickedAt;
    private double pressedSince, heardLast = double.NegativeInfinity, clickedLast = double.NegativeInfinity;
    private bool hasMoved, hasHeld, isClick, isSpent, isUnheard, isCanceled;
    private int clicks;

    /// <summary>When the player has pressed it or let it go, if that is known better than by the frame that hears of it.</summary>
    public double? Second { private get; set; }

    public bool IsDown { get; private set; }
    public bool WasPressed { get; private set; }
    public bool WasReleased { get; private set; }
    public Vector2 Pixel => pixel;

    /// <summary>From so many pixels on, a press is a drag. What follows the pointer itself, such as a knob, needs no wide berth.</summary>
    private float DragThreshold =>
        presser?.Get<Control>() is Track or TextField ? LeastStray : Math.Max(LeastStray, stage.Screen.Height * Stray);

    public bool Holds(SceneObject item) => PointerRoute.Common(pressed, item) == item;
    public bool Presses(SceneObject item) => IsDown && isClick && dragged == null && Holds(item);

    public void Step(Vector2 now, bool isDown, SceneObject? target)
    {
        // What goes down while nobody hears it counts for nothing until it has gone up again.
        isUnheard = isDown && (isUnheard || isCanceled || !IsDown && stage.IgnoresInput);
        isDown &= !isUnheard;
        WasPressed = isDown && !IsDown;
        WasReleased = !isDown && IsDown;
        IsDown = isDown;
        Vector2 before = WasPressed ? now : pixel;
        pixel = now;
        if (WasPressed) Press(target);
        if (!isDown && !WasReleased) return;
        if (now != before && !isCanceled) Move(now - before);
        if (isDown && isClick && !hasMoved && !hasHeld && stage.Clock.RealNow - pressedSince >= HoldSeconds) Hold();
        if (WasReleased) Release(target);
    }

    /// <summary>The player has turned to another window: what they were pressing isn't clicked, nor dropped where the pointer is.</summary>
    public void Spoil()
    {
        isClick = false;
        isCanceled = IsDown;
    }

    /// <summary>What was clicked counts as gone, so the second half of a double click isn't meant for what it finds there.</summary>
    public void SpendClick() => isSpent = true;

    private void Press(SceneObject? target)
    {
        pressed = target;
        pressedAt = pixel;
        pressedSince = stage.Clock.RealNow;
        dragged = null;
        hasMoved = false;
        hasHeld = false;
        // Nobody means a row that flies by: they stop the list.
        isClick = target?.GetAbove<ScrollArea>() is not { IsFlying: true };
        if (button == PointerButton.Left) stage.Selection.Select((target?.GetAbove<ISelectable>() as Component)?.Object);
        presser = Send(PointerMoment.Down, target);
    }

    private void Move(Vector2 by)
    {
        // Until somebody wants it, it is offered again: a list may lie along the rest of the way.
        if (dragged == null)
        {
            if (Vector2.Distance(pixel, pressedAt) < DragThreshold) return;
            hasMoved = true;
            // The way to the threshold counts too, or the content would lag behind the finger.
            by = pixel - pressedAt;
            dragged = Send(PointerMoment.DragStart, pressed, by);
            if (dragged != null && dragged != presser) Cancel();
        }
        if (dragged != null) Send(PointerMoment.Drag, dragged, by);
    }

    private void Hold()
    {
        hasHeld = true;
        if (Send(PointerMoment.Hold, pressed) != null) isClick = false;
    }

    /// <summary>What began as a press on a button has become the dragging of the list around it.</summary>
    private void Cancel()
    {
        isClick = false;
        Send(PointerMoment.Up, pressed);
    }

    private void Release(SceneObject? target)
    {
        bool hasChanged = dragged != null && dragged != presser;
        if (!hasChanged) Send(PointerMoment.Up, pressed);
        SceneObject? clicked = IsMeantStill(target) ? pressed : PointerRoute.Common(pressed, target);
        if (isClick && !stage.IgnoresInput && clicked != null && IsMeant(clicked)) Click(clicked);
        if (dragged != null) Send(PointerMoment.DragEnd, dragged);
        pressed = null;
        presser = null;
        dragged = null;
        isCanceled = false;
    }

    /// <summary>
    /// What has moved away under a pointer that stood still is meant all the same: somebody in a ship that shakes, but no row of a list
    /// that glides on. In the world nothing opens, so whatever has come before it there has only passed by.
    /// </summary>
    private bool IsMeantStill(SceneObject? target) =>
        !hasMoved && pressed is { IsShown: true } && pressed.GetAbove<ScrollArea>() == null
        && (!IsBelow(pressed) || IsInWorld(pressed) && IsInWorld(target));

    private bool IsInWorld(SceneObject? item) => item != null && stage.FindView(item) is Camera;

    /// <summary>Whoever slides off a button takes the press back. They don't mean what lies around it.</summary>
    private bool IsMeant(SceneObject clicked) =>
        (presser == null || PointerRoute.Common(presser, clicked) == presser) && (!hasMoved || MaySlipOn(clicked));

    /// <summary>A finger slips on a button. Elsewhere a press that has moved is a drag, also when nothing follows it.</summary>
    private static bool MaySlipOn(SceneObject clicked) => clicked.GetAbove<Control>() is { IsArea: false };

    private void Click(SceneObject clicked)
    {
        // A slow game hears of the second click late. In one that stalls, the player hasn't yet seen what came of the first.
        double now = stage.Clock.RealNow, second = Second ?? now;
        double pause = Math.Min(second - clickedLast, now - heardLast);
        bool isSoon = pause <= PointerEvent.DoubleClickSeconds, isSame = IsSameThing(clickedBefore, clicked);
        // The second press may slip on a button, but a text that is marked right after a click into it isn't clicked twice.
        bool isNext = isSoon && dragged == null && Vector2.Distance(clickedAt, pressedAt) < DragThreshold;
        // What a click has begun is begun once, however far the hand slips on the button.
        if (isNext && !isSame || isSoon && isSpent && isSame) return;
        clicks = isNext ? clicks + 1 : 1;
        clickedLast = second;
        heardLast = now;
        clickedAt = pixel;
        clickedBefore = clicked;
        isSpent = false;
        Send(PointerMoment.Click, clicked);
    }

    /// <summary>A double click that opens or closes something isn't a click on what comes to lie under the pointer.</summary>
    private static bool IsSameThing(SceneObject? before, SceneObject now) =>
        PointerRoute.Common(before, now) is { } common && (common == before || common == now || common.GetAbove<Control>() != null);

    /// <summary>It lies under the pointer, also when something covers it there.</summary>
    private bool IsBelow(SceneObject item) => item.Box.Rect.Contains(item.Box.FromScreen(pixel));

    private SceneObject? Send(PointerMoment moment, SceneObject? target, Vector2 delta = default)
    {
        route.Begin(button, moment == PointerMoment.Click ? clicks : 0, isCanceled);
        return route.Send(moment, target, pixel, delta);
    }
}
