using System.Collections.Frozen;

namespace Orvane.Game.Engine.Menus.Input;

/// <summary>
/// The numbers under which keys are stored, and what players call them. Stored settings hold these numbers: none of them may ever change.
/// Keys that write a sign have the number of that sign; the others begin at 269 or, where nobody had given them one, at 400.
/// </summary>
internal static class KeyCodes
{
    private const string PadSigns = "0123456789./*-+";

    private static readonly FrozenDictionary<Key, (int Code, string Name)> table = new Dictionary<Key, (int, string)>
    {
        [Key.Backspace] = (8, "Backspace"), [Key.Tab] = (9, "Tab"), [Key.Enter] = (13, "Enter"), [Key.Escape] = (27, "escapeKey"),
        [Key.Space] = (32, "Spacebar"), [Key.Apostrophe] = (39, "Apostrophe"), [Key.Comma] = (44, "Comma"), [Key.Minus] = (45, "Minus"),
        [Key.Period] = (46, "Period"), [Key.Slash] = (47, "Slash"), [Key.Semicolon] = (59, "Semicolon"), [Key.Equal] = (61, "Equals"),
        [Key.LeftBracket] = (91, "Left Bracket"), [Key.Backslash] = (92, "Backslash"),
        [Key.RightBracket] = (93, "Right Bracket"), [Key.Grave] = (96, "Grave Accent"),
        [Key.Delete] = (127, "Delete"), [Key.PadMinus] = (269, ""), [Key.PadPlus] = (270, ""), [Key.Up] = (273, "Up Arrow"),
        [Key.Down] = (274, "Down Arrow"), [Key.Right] = (275, "Right Arrow"), [Key.Left] = (276, "Left Arrow"),
        [Key.PageUp] = (280, "Page Up"), [Key.PageDown] = (281, "Page Down"), [Key.CapsLock] = (301, "Caps Lock"),
        [Key.RightShift] = (303, "Shift (Right)"), [Key.Shift] = (304, "Shift (Left)"), [Key.RightControl] = (305, "Control (Right)"),
        [Key.Control] = (306, "Control (Left)"), [Key.RightAlt] = (307, "Alt (Right)"), [Key.Alt] = (308, "Alt (Left)"),
        [Key.System] = (311, "Windows (Left)"), [Key.RightSystem] = (312, "Windows (Right)"),
        [Key.Insert] = (400, "Insert"), [Key.Home] = (401, "Home"), [Key.End] = (402, "End"), [Key.ScrollLock] = (403, "Scroll Lock"),
        [Key.NumLock] = (404, "Num Lock"), [Key.PrintScreen] = (405, "Print Screen"),
        [Key.Pause] = (406, "Pause"), [Key.Menu] = (407, "Menu"), [Key.World1] = (408, "<"), [Key.World2] = (409, "<"),
        [Key.PadPeriod] = (410, ""), [Key.PadSlash] = (411, ""),
        [Key.PadAsterisk] = (412, ""), [Key.PadEnter] = (413, "Number Pad Enter"), [Key.PadEqual] = (414, "Number Pad ="),
    }.Concat(Series(Key.Digit0, 10, '0', static number => $"{number}"))
     .Concat(Series(Key.A, 26, 'a', static number => $"{(char)('A' + number)}"))
     .Concat(Series(Key.Pad0, 10, 420, static _ => ""))
     .Concat(Series(Key.F1, 12, 430, static number => $"F{number + 1}"))
     .ToFrozenDictionary();

    private static readonly FrozenDictionary<int, Key> keyByCode = table.ToFrozenDictionary(static entry => entry.Value.Code,
        static entry => entry.Key);

    /// <summary>All keys by ascending number.</summary>
    public static IReadOnlyList<Key> Keys { get; } = [.. table.OrderBy(static entry => entry.Value.Code).Select(static entry => entry.Key)];

    public static int CodeOf(Key key) => table[key].Code;

    /// <summary>Null for a number that no key has.</summary>
    public static Key? KeyOf(int code) => keyByCode.TryGetValue(code, out Key key) ? key : null;

    /// <summary>Null for a key that has none.</summary>
    public static int? DigitOf(Key key) => key switch
    {
        >= Key.Digit0 and <= Key.Digit9 => key - Key.Digit0,
        >= Key.Pad0 and <= Key.Pad9 => key - Key.Pad0,
        _ => null,
    };

    /// <summary>What the player reads: what stands on the key that lies there.</summary>
    public static string Describe(Key key)
    {
        if (key is > Key.Space and < Key.Escape && GameRun.Current.Stage.Keyboard.SignOf?.Invoke(key) is { Length: > 0 } sign)
        {
            if (sign is not [< (char)127 and var letter] || KeyOf(char.ToLowerInvariant(letter)) is not { } usual) return sign;
            key = usual;
        }
        return key is >= Key.Pad0 and <= Key.PadPlus ? $"{"Number Pad".Translate()} {PadSigns[key - Key.Pad0]}" : table[key].Name.Translate();
    }

    private static IEnumerable<KeyValuePair<Key, (int, string)>> Series(Key first, int count, int firstCode, Func<int, string> name) =>
        Enumerable.Range(0, count).Select(number => KeyValuePair.Create(first + number, (firstCode + number, name(number))));
}
