using System.Runtime.InteropServices;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>On Windows a message for each press goes to the window. They are heard here and then go on to the window library.</summary>
internal sealed partial class MessageClicks : Clicks
{
    private const string Windows = "user32.dll";
    private const int Hearer = -4;

    /// <summary>Three for each button: it went down, it went up, and a double click for windows that want to know.</summary>
    private const uint FirstMessage = 0x201, MessagesForEach = 3, WheelMessage = 0x20A;

    /// <summary>The system counts the parts of a notch.</summary>
    private const float Notch = 120;

    private static readonly PointerButton[] buttons = [PointerButton.Left, PointerButton.Right, PointerButton.Middle];

    /// <summary>Kept, since the window knows its address.</summary>
    private readonly MessageHearer hearer;
    private readonly nint next;

    public MessageClicks(nint window)
    {
        hearer = Hear;
        next = SetWindowLongPtr(window, Hearer, Marshal.GetFunctionPointerForDelegate(hearer));
    }

    private delegate nint MessageHearer(nint window, uint message, nint detail, nint place);

    private nint Hear(nint window, uint message, nint detail, nint place)
    {
        (uint button, uint moment) = Math.DivRem(message - FirstMessage, MessagesForEach);
        if (button < buttons.Length && moment < 2) Note(buttons[button], isDown: moment == 0, new((short)place, (short)(place >> 16)));
        if (message == WheelMessage) NoteTurn((short)(detail >> 16) / Notch);
        return CallWindowProc(next, window, message, detail, place);
    }

    [LibraryImport(Windows, EntryPoint = "SetWindowLongPtrW")]
    private static partial nint SetWindowLongPtr(nint window, int what, nint value);

    [LibraryImport(Windows, EntryPoint = "CallWindowProcW")]
    private static partial nint CallWindowProc(nint hearer, nint window, uint message, nint detail, nint place);
}
