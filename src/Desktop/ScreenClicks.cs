using System.Collections.Concurrent;
using System.Numerics;
using System.Runtime.InteropServices;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>On Linux the screen tells of all that was pressed, but not where: it is asked at once, beside the game's frames.</summary>
internal sealed partial class ScreenClicks : Clicks
{
    private const string Input = "libXi.so.6";
    private const int AllPointers = 1, Press = 15, Release = 16;

    /// <summary>To the screen, a notch of the wheel is a press of one of these.</summary>
    private const int WheelUp = 4, WheelDown = 5;

    /// <summary>Where a press tells its button, in bytes from its beginning.</summary>
    private const int ButtonPlace = 56;

    /// <summary>The buttons as the screen counts them, from 1 on.</summary>
    private static readonly PointerButton[] buttons = [PointerButton.Left, PointerButton.Middle, PointerButton.Right];

    private readonly ConcurrentQueue<(int Number, bool IsDown, Vector2 Place)> heard = [];

    public ScreenClicks(nint screen)
    {
        if (screen == 0) return;
        try
        {
            // From 2.1 on, presses are also told while a window holds the pointer.
            int major = 2;
            int minor = 2;
            int moments = 1 << Press | 1 << Release;
            if (XIQueryVersion(screen, ref major, ref minor) != 0) return;
            nint root = XDefaultRootWindow(screen);
            unsafe
            {
                Selection selection = new() { Device = AllPointers, Length = sizeof(int), Moments = (nint)(&moments) };
                if (XISelectEvents(screen, root, ref selection, 1) != 0) return;
            }
            new Thread(() => Hear(screen, root)) { IsBackground = true, Name = "Clicks" }.Start();
        }
        catch (DllNotFoundException)
        {
            // Longer clicks do without.
        }
    }

    public override void Listen()
    {
        if (heard.IsEmpty) return;
        Vector2 corner = Raylib.GetWindowPosition();
        while (heard.TryDequeue(out (int Number, bool IsDown, Vector2 Place) next))
        {
            if (next.Number > 0 && next.Number <= buttons.Length) Note(buttons[next.Number - 1], next.IsDown, next.Place - corner);
            else if (next.Number is WheelUp or WheelDown && next.IsDown) NoteTurn(next.Number == WheelUp ? 1 : -1);
        }
    }

    private void Hear(nint screen, nint root)
    {
        while (true)
        {
            _ = XNextEvent(screen, out Event next);
            if (XGetEventData(screen, ref next) == 0) continue;
            _ = XQueryPointer(screen, root, out _, out _, out int x, out int y, out _, out _, out _);
            heard.Enqueue((Marshal.ReadInt32(next.Data, ButtonPlace), next.Moment == Press, new(x, y)));
            XFreeEventData(screen, ref next);
        }
    }

    [LibraryImport(Input)]
    private static partial int XIQueryVersion(nint screen, ref int major, ref int minor);

    [LibraryImport(Input)]
    private static partial int XISelectEvents(nint screen, nint window, ref Selection selections, int count);

    [LibraryImport(Screen.Windows)]
    private static partial nint XDefaultRootWindow(nint screen);

    [LibraryImport(Screen.Windows)]
    private static partial int XNextEvent(nint screen, out Event next);

    [LibraryImport(Screen.Windows)]
    private static partial int XQueryPointer(nint screen, nint window, out nint root, out nint child, out int x, out int y,
        out int windowX, out int windowY, out uint held);

    [LibraryImport(Screen.Windows)]
    private static partial int XGetEventData(nint screen, ref Event next);

    [LibraryImport(Screen.Windows)]
    private static partial void XFreeEventData(nint screen, ref Event next);

    private struct Selection
    {
        public int Device, Length;
        public nint Moments;
    }

    /// <summary>The screen writes events of up to 24 words.</summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct Event
    {
        [FieldOffset(36)] public int Moment;
        [FieldOffset(48)] public nint Data;
    }
}
