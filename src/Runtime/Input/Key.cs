namespace Orvane.Runtime;

/// <summary>Keys by the numbers that desktop systems use for them, so that a back end can pass them on.</summary>
public enum Key
{
    Space = 32, Apostrophe = 39, Comma = 44, Minus, Period, Slash,
    Digit0 = 48, Digit1, Digit2, Digit3, Digit4, Digit5, Digit6, Digit7, Digit8, Digit9, Semicolon = 59, Equal = 61,
    A = 65, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    LeftBracket = 91, Backslash, RightBracket, Grave = 96,
    /// <summary>The key that European keyboards have besides, mostly beside the left Shift. Systems number it differently.</summary>
    World1 = 161, World2,
    Escape = 256, Enter, Tab, Backspace, Insert, Delete, Right, Left, Down, Up, PageUp, PageDown, Home, End,
    CapsLock = 280, ScrollLock, NumLock, PrintScreen, Pause,
    F1 = 290, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    Pad0 = 320, Pad1, Pad2, Pad3, Pad4, Pad5, Pad6, Pad7, Pad8, Pad9,
    PadPeriod, PadSlash, PadAsterisk, PadMinus, PadPlus, PadEnter, PadEqual,
    Shift = 340, Control, Alt, System, RightShift, RightControl, RightAlt, RightSystem, Menu,
}
