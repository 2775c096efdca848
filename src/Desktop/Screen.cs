using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>Asks for a screen first: the window library does not survive that there is none.</summary>
internal static partial class Screen
{
    public const string Windows = "libX11.so.6";

    /// <summary>It stays open: a virtual screen starts anew when its only guest leaves, and would not answer the window.</summary>
    public static nint Connection { get; private set; }

    public static bool IsThere()
    {
        if (!OperatingSystem.IsLinux()) return true;
        try
        {
            return (Connection = XOpenDisplay(0)) != 0;
        }
        catch (DllNotFoundException)
        {
            return false;
        }
    }

    [LibraryImport(Windows)]
    private static partial nint XOpenDisplay(nint name);
}
