using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Orvane.Runtime;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>Tells a game what happened to its window and what the player did there, in its order.</summary>
internal sealed unsafe partial class WindowInput(SDL_Window* window)
{
    /// <summary>In the order of the system's numbers, from A on.</summary>
    private static readonly Key[] keys =
    [
        .. Enumerable.Range((int)Key.A, 26).Select(static key => (Key)key),
        .. Enumerable.Range((int)Key.Digit1, 9).Select(static key => (Key)key), Key.Digit0,
        Key.Enter, Key.Escape, Key.Backspace, Key.Tab, Key.Space, Key.Minus, Key.Equal, Key.LeftBracket, Key.RightBracket,
        Key.Backslash, Key.Backslash, Key.Semicolon, Key.Apostrophe, Key.Grave, Key.Comma, Key.Period, Key.Slash, Key.CapsLock,
        .. Enumerable.Range((int)Key.F1, 12).Select(static key => (Key)key),
        Key.PrintScreen, Key.ScrollLock, Key.Pause, Key.Insert, Key.Home, Key.PageUp, Key.Delete, Key.End, Key.PageDown,
        Key.Right, Key.Left, Key.Down, Key.Up, Key.NumLock, Key.PadSlash, Key.PadAsterisk, Key.PadMinus, Key.PadPlus, Key.PadEnter,
        .. Enumerable.Range((int)Key.Pad1, 9).Select(static key => (Key)key), Key.Pad0, Key.PadPeriod, Key.World1, Key.Menu,
    ];

    private static readonly Key[] modifiers =
        [Key.Control, Key.Shift, Key.Alt, Key.System, Key.RightControl, Key.RightShift, Key.RightAlt, Key.RightSystem];

    /// <summary>The part of a language that says which letters there are.</summary>
    private const int Letters = 0;

    /// <summary>Makes a frame. It is only there while events are awaited.</summary>
    private static Action? frame;

    private readonly Dictionary<SDL_SystemCursor, nint> cursors = [];

    /// <summary>What each key was when it went down.</summary>
    private readonly Dictionary<SDL_Scancode, Key> held = [];

    private bool hadFocus = true;
    private SDL_SystemCursor cursor;
    private TextField? field;
    private Rect writingPlace;

    /// <summary>The player has asked since the last frame that the window closes.</summary>
    public bool IsClosed { get; private set; }

    /// <summary>Before there is a window.</summary>
    public static void Prepare()
    {
        // A click that brings the player back to the window counts there, too.
        SDL_SetHint(SDL_HINT_MOUSE_FOCUS_CLICKTHROUGH, "1"u8);
        // Some window managers hold a click back and then repeat it, and with this on it would be told twice.
        SDL_SetHint("SDL_VIDEO_X11_XINPUT2"u8, "0"u8);
        // What is being composed stands in the field; the system shows the choices beside it.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition"u8);
        // SDL doesn't survive letters that the system's language lacks, as all do where none is chosen or installed.
        if (OperatingSystem.IsLinux() && Marshal.PtrToStringUTF8(ChooseLanguage(Letters, "")) is null or "C")
            SDL_setenv_unsafe("LC_ALL"u8, "C.UTF-8"u8, 1);
    }

    /// <param name="whileHeld">Makes a frame while the player holds the window's title or edge and the system waits for them.</param>
    public void Read(GameRun game, Action? whileHeld)
    {
        IsClosed = false;
        Stage stage = game.Stage;
        stage.Keyboard.SignOf = SignOf;
        SDL_Event next;
        SDL_AddEventWatch(&Watch, 0);
        frame = whileHeld;
        while (SDL_PollEvent(&next)) Hear(next, stage);
        frame = null;
        SDL_RemoveEventWatch(&Watch, 0);
        // What was under the pointer when it left the window is not under it any more, unless it drags something.
        if (SDL_GetMouseFocus() != window && SDL_GetMouseState(null, null) == 0) stage.Pointer.Add(new(Pointer.Away));
        bool hasFocus = SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
        // What was pressed before the player turned away comes first.
        if (hasFocus != hadFocus && !stage.Pointer.IsBehind)
        {
            hadFocus = hasFocus;
            game.Do(() => stage.SetFocus(hasFocus));
        }
        ShapeCursor(stage);
        Write(stage);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Watch(nint nothing, SDL_Event* next)
    {
        bool isHeld = next->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && next->window.data1 == 1;
        if (!isHeld || frame is not { } makeFrame) return true;
        // What it does to the window may ask for another one.
        frame = null;
        makeFrame();
        frame = makeFrame;
        return true;
    }

    private void Hear(in SDL_Event next, Stage stage)
    {
        switch (next.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT or SDL_EventType.SDL_EVENT_WINDOW_CLOSE_REQUESTED:
                IsClosed = true;
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                stage.Pointer.Add(new(Place(next.motion.x, next.motion.y)));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN or SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP:
                if (ButtonOf(next.button.Button) is { } button)
                    stage.Pointer.Add(new(Place(next.button.x, next.button.y), button, next.button.down,
                        Second: (double)next.button.timestamp / SDL_NS_PER_SECOND));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                stage.Pointer.Add(new(Place(next.wheel.mouse_x, next.wheel.mouse_y), Wheel: next.wheel.y, Aside: next.wheel.x));
                break;
            // The keyboard repeats held keys by itself.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when !next.key.repeat && KeyOf(next.key) is { } key:
                held[next.key.scancode] = key;
                stage.Keyboard.Add(key, isDown: true);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when held.Remove(next.key.scancode, out Key released):
                stage.Keyboard.Add(released, isDown: false);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT:
                stage.Keyboard.Add(next.text.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                stage.Keyboard.Compose(next.edit.GetText() ?? "");
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST when stage.Keyboard.Composed is { Length: > 0 } word:
                stage.Keyboard.Add(word);
                stage.Keyboard.LeaveComposed();
                break;
        }
    }

    /// <summary>In pixels: some systems count in larger units.</summary>
    private Vector2 Place(float x, float y) => new Vector2(x, y) * SDL_GetWindowPixelDensity(window);

    private static PointerButton? ButtonOf(SDLButton button) => button switch
    {
        SDLButton.SDL_BUTTON_LEFT => PointerButton.Left,
        SDLButton.SDL_BUTTON_RIGHT => PointerButton.Right,
        SDLButton.SDL_BUTTON_MIDDLE => PointerButton.Middle,
        _ => null,
    };

    /// <summary>A key is the one of an American keyboard in its place. But who writes looks for a letter where it stands.</summary>
    private Key? KeyOf(in SDL_KeyboardEvent struck)
    {
        Key? inPlace = KeyOf(struck.scancode);
        if (field == null) return inPlace;
        if (struck.key is >= SDL_Keycode.SDLK_A and <= SDL_Keycode.SDLK_Z) return Key.A + (int)(struck.key - SDL_Keycode.SDLK_A);
        return inPlace is >= Key.A and <= Key.Z ? null : inPlace;
    }

    private static Key? KeyOf(SDL_Scancode code) => code switch
    {
        SDL_Scancode.SDL_SCANCODE_KP_EQUALS => Key.PadEqual,
        >= SDL_Scancode.SDL_SCANCODE_LCTRL and <= SDL_Scancode.SDL_SCANCODE_RGUI => modifiers[code - SDL_Scancode.SDL_SCANCODE_LCTRL],
        >= SDL_Scancode.SDL_SCANCODE_A when code - SDL_Scancode.SDL_SCANCODE_A < keys.Length => keys[code - SDL_Scancode.SDL_SCANCODE_A],
        _ => null,
    };

    private static string? SignOf(Key key) => Array.IndexOf(keys, key) is >= 0 and var place
        ? SDL_GetKeyName(SDL_GetKeyFromScancode(SDL_Scancode.SDL_SCANCODE_A + place, SDL_Keymod.SDL_KMOD_NONE, true)) : null;

    /// <summary>The cursor tells what can be pressed and where one can write.</summary>
    private void ShapeCursor(Stage stage)
    {
        SDL_SystemCursor next = stage.Pointer.Hovered?.GetAbove<Control>() switch
        {
            TextField { IsUsable: true } => SDL_SystemCursor.SDL_SYSTEM_CURSOR_TEXT,
            { IsUsable: true } => SDL_SystemCursor.SDL_SYSTEM_CURSOR_POINTER,
            _ => SDL_SystemCursor.SDL_SYSTEM_CURSOR_DEFAULT,
        };
        if (next == cursor) return;
        cursor = next;
        if (!cursors.TryGetValue(next, out nint shape)) cursors[next] = shape = (nint)SDL_CreateSystemCursor(next);
        SDL_SetCursor((SDL_Cursor*)shape);
    }

    /// <summary>Only who writes gets help with it: elsewhere keys are commands.</summary>
    private void Write(Stage stage)
    {
        TextField? next = stage.Selection.Item?.Get<TextField>();
        Rect? place = next?.WritingPlace;
        if (place == null) next = null;
        if (next != field)
        {
            // What was being composed stays behind.
            if (field != null) SDL_StopTextInput(window);
            stage.Keyboard.Compose("");
            if (next != null) SDL_StartTextInput(window);
            field = next;
        }
        if (place is not { } caret || caret == writingPlace) return;
        writingPlace = caret;
        float scale = SDL_GetWindowPixelDensity(window);
        SDL_Rect area = new()
        {
            x = (int)(caret.X / scale), y = (int)(caret.Y / scale), w = (int)(caret.Width / scale), h = (int)(caret.Height / scale),
        };
        SDL_SetTextInputArea(window, &area, 0);
    }

    [LibraryImport("libc", EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint ChooseLanguage(int part, string name);
}
