using System.Numerics;

namespace Orvane.Runtime;

/// <summary>
/// What the player has done and the game hasn't heard yet, in its order. However long a frame took, the next takes no more than can be
/// told apart: a click lasts for a frame, letters go to the field that was clicked before, and the rest waits.
/// </summary>
internal sealed class InputQueue
{
    /// <summary>A hand that turns the wheel isn't quite still: up to so many pixels off, the pointer is where it was.</summary>
    private const float WheelStray = 16;

    private readonly Queue<Deed> waiting = [];

    private enum Kind { Movement, Text, Key, Button }

    /// <summary>More than movements waits, which come with the next frame anyway.</summary>
    public bool IsBehind => waiting.Any(static next => next.Kind != Kind.Movement);

    public void Add(in PointerChange change) =>
        waiting.Enqueue(new(change.Button == null ? Kind.Movement : Kind.Button) { Pointer = change });

    public void Add(Key key, bool isDown) => waiting.Enqueue(new(isDown ? Kind.Key : Kind.Movement) { Key = key });
    public void Add(string typed) => waiting.Enqueue(new(Kind.Text) { Typed = typed });

    /// <summary>The player has let the button go, but the game hasn't heard of it.</summary>
    public bool HoldsRelease(PointerButton button) =>
        waiting.Any(next => next.Pointer is { IsDown: false } change && change.Button == button);

    /// <summary>Hands on this frame's share.</summary>
    public void Pass(Pointer pointer, Keyboard keyboard)
    {
        Kind heard = Kind.Movement;
        Vector2? turnedAt = null;
        while (waiting.TryPeek(out Deed next) && MayFollow(heard, next.Kind))
        {
            if (next.Pointer is { } change)
            {
                if (turnedAt is { } place && Vector2.Distance(place, change.At) > WheelStray) return;
                if (change.Wheel != 0 || change.Aside != 0) turnedAt ??= change.At;
                pointer.Take(change);
            }
            else if (next.Typed != null) keyboard.Take(next.Typed);
            else keyboard.Set(next.Key, next.Kind == Kind.Key);
            waiting.Dequeue();
            if (heard == Kind.Movement) heard = next.Kind;
        }
    }

    private static bool MayFollow(Kind heard, Kind next) => heard switch
    {
        Kind.Movement => true,
        Kind.Text => next <= Kind.Text,
        // A key brings its letters.
        Kind.Key => next == Kind.Text,
        _ => false,
    };

    private readonly record struct Deed(Kind Kind)
    {
        public PointerChange? Pointer { get; init; }
        public Key Key { get; init; }
        public string? Typed { get; init; }
    }
}
