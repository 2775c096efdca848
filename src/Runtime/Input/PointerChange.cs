using System.Numerics;

namespace Orvane.Runtime;

/// <summary>What the mouse did at a place: moved there, turned its wheel, or pressed or let go a button.</summary>
/// <param name="Aside">How far it was turned to the right: by two fingers on a touchpad, or by a wheel that tilts.</param>
/// <param name="Second">When that was, by a clock that goes on while a frame takes long.</param>
public readonly record struct PointerChange(
    Vector2 At, PointerButton? Button = null, bool IsDown = false, float Wheel = 0, float Aside = 0, double? Second = null);
