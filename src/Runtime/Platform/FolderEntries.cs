using System.Runtime.InteropServices;
using Microsoft.Win32.SafeHandles;

namespace Orvane.Runtime;

/// <summary>
/// Puts the names in a folder on the disk; a moved file may otherwise be
/// back under its old one after a power cut. Windows does so by itself.
/// </summary>
internal static partial class FolderEntries
{
    private const int ReadOnly = 0;

    public static void Flush(string folder)
    {
        if (OperatingSystem.IsWindows()) return;
        using SafeFileHandle handle = Open(folder, ReadOnly);
        if (!handle.IsInvalid) RandomAccess.FlushToDisk(handle);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial SafeFileHandle Open(string path, int flags);
}
