using System.Runtime.InteropServices;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>On Linux the screen tells of all that was pressed.</summary>
internal sealed partial class ScreenClicks : ShortClicks
{
    private const string Input = "libXi.so.6";
    private const int AllPointers = 1, Press = 15, Release = 16, Move = 17;

    /// <summary>To the screen, a notch of the wheel is a press of one of these.</summary>
    private const int WheelUp = 4, WheelDown = 5;

    /// <summary>Where a press tells its button, in bytes from its beginning.</summary>
    private const int ButtonPlace = 56;

    /// <summary>The buttons as the screen counts them, from 1 on.</summary>
    private static readonly PointerButton[] buttons = [PointerButton.Left, PointerButton.Middle, PointerButton.Right];

    private readonly nint screen;

    public ScreenClicks(nint screen)
    {
        if (screen == 0) return;
        try
        {
            // From 2.1 on, presses are also told while a window holds the pointer.
            int major = 2;
            int minor = 2;
            int moments = 1 << Press | 1 << Release | 1 << Move;
            if (XIQueryVersion(screen, ref major, ref minor) != 0) return;
            unsafe
            {
                Selection selection = new() { Device = AllPointers, Length = sizeof(int), Moments = (nint)(&moments) };
                if (XISelectEvents(screen, XDefaultRootWindow(screen), ref selection, 1) == 0) this.screen = screen;
            }
        }
        catch (DllNotFoundException)
        {
            // Longer clicks do without.
        }
    }

    public override void Listen()
    {
        while (screen != 0 && XPending(screen) > 0)
        {
            _ = XNextEvent(screen, out Event next);
            if (next.Moment == Move)
            {
                NoteMove();
                continue;
            }
            if (XGetEventData(screen, ref next) == 0) continue;
            int number = Marshal.ReadInt32(next.Data, ButtonPlace);
            if (number > 0 && number <= buttons.Length) Note(buttons[number - 1], next.Moment == Press);
            else if (number is WheelUp or WheelDown && next.Moment == Press) NoteTurn(number == WheelUp ? 1 : -1);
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
    private static partial int XPending(nint screen);

    [LibraryImport(Screen.Windows)]
    private static partial int XNextEvent(nint screen, out Event next);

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
