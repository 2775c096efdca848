using System.Runtime;
using System.Runtime.InteropServices;

namespace Orvane.Desktop;

/// <summary>Gives back to the system what the game no longer needs.</summary>
internal static partial class SystemMemory
{
    private const int LargestKept = -3, MostFree = -1, Megabyte = 1024 * 1024;

    /// <summary>After so long, what is free has been given back.</summary>
    public static readonly TimeSpan Pause = TimeSpan.FromSeconds(10);

    /// <summary>Where pictures and the graphics driver have their memory: left alone, it grows for as long as the process runs.</summary>
    private static readonly Timer trimming = new(static _ => GiveBack());

    /// <summary>
    /// The room of a picture that has gone is not kept for later ones, which seldom fit into it. That of smaller things is, for a while:
    /// to ask the system for it in each frame would take longer than to draw.
    /// </summary>
    public static void Begin()
    {
        Try(static () => Set(LargestKept, Megabyte) + Set(MostFree, 32 * Megabyte));
        trimming.Change(Pause, Pause);
    }

    /// <summary>
    /// A scene leaves large tables and texts behind, for which nobody would look for a long time. This takes as long as some frames.
    /// </summary>
    public static void LeaveScene()
    {
        GCSettings.LargeObjectHeapCompactionMode = GCLargeObjectHeapCompactionMode.CompactOnce;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        GiveBack();
    }

    private static void GiveBack() => Try(static () => Trim(0));

    /// <summary>Only one of the libraries that Linux comes with has these calls.</summary>
    private static void Try(Func<int> call)
    {
        if (!OperatingSystem.IsLinux()) return;
        try
        {
            call();
        }
        catch (EntryPointNotFoundException) { }
    }

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int Set(int option, int value);

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nuint kept);
}
