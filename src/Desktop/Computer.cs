using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>The computer that the game runs on.</summary>
internal sealed partial class Computer(Action<string> warn) : IDevice
{
    private const string LinuxModel = "/sys/devices/virtual/dmi/id/product_name";
    private const int LongestLocale = 85;

    public string Model { get; } = File.Exists(LinuxModel) ? File.ReadAllText(LinuxModel).Trim() : "PC";
    public string System => RuntimeInformation.OSDescription;
    public string Locale { get; } = ReadLocale();

    public string Clipboard
    {
        // Null when the clipboard is empty or holds a picture.
        get => Raylib.GetClipboardText_() ?? "";
        set => Raylib.SetClipboardText(value);
    }

    public bool Open(string address)
    {
        // Addresses can come from the server, and the system would as gladly start a program.
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("http" or "https" or "mailto")) return false;
        if (Start(new(uri.AbsoluteUri) { UseShellExecute = true })) return true;
        warn($"Nothing on this computer opens {uri.Scheme} addresses.");
        return false;
    }

    /// <summary>Some desktops read the text as markup.</summary>
    public bool Notify(string title, string text) => OperatingSystem.IsLinux()
        && Start(new("notify-send", ["--app-name=Orvane", "--", title, text.Replace("&", "&amp;").Replace("<", "&lt;")]));

    private static bool Start(ProcessStartInfo program)
    {
        try
        {
            Process.Start(program)?.Dispose();
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    /// <summary>Asked from the system itself, since the program runs without any culture.</summary>
    private static unsafe string ReadLocale()
    {
        if (OperatingSystem.IsWindows())
        {
            char* name = stackalloc char[LongestLocale];
            return GetUserDefaultLocaleName(name, LongestLocale) > 0 ? new string(name) : "en-US";
        }
        string? locale = new[] { "LC_ALL", "LC_MESSAGES", "LANG" }.Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(value => !string.IsNullOrEmpty(value));
        // Such as "pt_BR.UTF-8"; "C" and "POSIX" mean that nobody chose one.
        string plain = (locale ?? "C").Split('.', '@')[0];
        return plain is "C" or "POSIX" ? "en-US" : plain.Replace('_', '-');
    }

    [LibraryImport("kernel32.dll")]
    private static unsafe partial int GetUserDefaultLocaleName(char* name, int size);
}
