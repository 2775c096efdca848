using System.ComponentModel;
using System.Diagnostics;
using System.Runtime.InteropServices;
using Orvane.Runtime;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>The computer that the game runs on.</summary>
internal sealed class Computer(Action<string> warn) : IDevice
{
    private const string LinuxModel = "/sys/devices/virtual/dmi/id/product_name";

    public string Model { get; } = File.Exists(LinuxModel) ? File.ReadAllText(LinuxModel).Trim() : "PC";
    public string System => RuntimeInformation.OSDescription;
    public string Locale { get; } = ReadLocale();

    public string Clipboard
    {
        get => SDL_GetClipboardText() ?? "";
        set => SDL_SetClipboardText(value);
    }

    public bool Open(string address)
    {
        // Addresses can come from the server, and the system would as gladly start a program.
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || uri.Scheme is not ("http" or "https" or "mailto")) return false;
        if (SDL_OpenURL(uri.AbsoluteUri)) return true;
        warn($"Nothing on this computer opens {uri.Scheme} addresses.");
        return false;
    }

    public bool Notify(string title, string text)
    {
        if (!OperatingSystem.IsLinux()) return false;
        try
        {
            // Some desktops read the text as markup.
            Process.Start("notify-send", ["--app-name=Orvane", "--", title, text.Replace("&", "&amp;").Replace("<", "&lt;")]).Dispose();
            return true;
        }
        catch (Win32Exception)
        {
            return false;
        }
    }

    private static unsafe string ReadLocale()
    {
        using SDLPointerArray<SDL_Locale>? wished = SDL_GetPreferredLocales();
        if (wished is not { Count: > 0 }) return "en-US";
        string?[] parts = [Marshal.PtrToStringUTF8((nint)wished[0].language), Marshal.PtrToStringUTF8((nint)wished[0].country)];
        return string.Join('-', parts.OfType<string>());
    }
}
