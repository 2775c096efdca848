using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>Asks for a screen first: the window library does not survive that there is none.</summary>
internal static partial class Screen
{
    private const string Windows = "libX11.so.6";

    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            nint display = XOpenDisplay(0);
            if (display == 0) return false;
            _ = XCloseDisplay(display);
            return true;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport(Windows)]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport(Windows)]
    private static partial int XCloseDisplay(nint display);
}
