using System.Numerics;
using Orvane.Runtime;
using Raylib_cs;

namespace Orvane.Desktop;

/// <summary>The window's modes and sizes.</summary>
internal sealed class Display : IDisplay
{
    private static readonly (int Width, int Height)[] common =
    [
        (1024, 768), (1280, 720), (1280, 800), (1366, 768), (1600, 900), (1920, 1080), (1920, 1200), (2560, 1440), (2560, 1600),
        (3440, 1440), (3840, 2160),
    ];

    /// <summary>Settings can say anything; a lower rate would look like a crash, and none at all would keep the processor busy.</summary>
    private const int LeastFrameRate = 15;

    /// <summary>What the system adds above a window, and what it keeps for itself at the screen's edge, at most.</summary>
    private const int TitleBar = 40, TaskBar = 48;

    private int frameRate;

    /// <summary>The monitor's own size. A full screen that is smaller changes it as long as it lasts.</summary>
    private Resolution whole;
    private WindowMode chosen = WindowMode.Windowed;

    /// <summary>The player can also maximize the window, and undo it, without the game.</summary>
    public WindowMode Mode => chosen is WindowMode.FullScreen or WindowMode.Borderless ? chosen
        : Raylib.IsWindowMaximized() ? WindowMode.Maximized : WindowMode.Windowed;

    public Resolution Resolution
    {
        get
        {
            int monitor = Raylib.GetCurrentMonitor();
            return new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor), Raylib.GetMonitorRefreshRate(monitor));
        }
    }

    public IReadOnlyList<Resolution> Resolutions
    {
        get
        {
            Resolution now = Raylib.IsWindowFullscreen() ? whole : Resolution;
            return [.. common.Where(size => size.Width <= now.Width && size.Height <= now.Height && size != (now.Width, now.Height))
                .Select(size => new Resolution(size.Width, size.Height, now.RefreshRate)), now];
        }
    }

    public int FrameRate
    {
        get => frameRate;
        set => Raylib.SetTargetFPS(frameRate = Math.Max(value, LeastFrameRate));
    }

    public void Show(WindowMode mode, int width, int height)
    {
        Restore();
        chosen = mode;
        Resolution monitor = whole = Resolution;
        width = Math.Max(Math.Min(width, monitor.Width), Window.LeastWidth);
        int free = mode == WindowMode.Windowed ? monitor.Height - TitleBar : monitor.Height;
        height = Math.Max(Math.Min(height, free), Window.LeastHeight);
        Raylib.SetWindowSize(width, height);
        switch (mode)
        {
            case WindowMode.FullScreen: Raylib.ToggleFullscreen(); break;
            case WindowMode.Borderless:
                Raylib.ToggleBorderlessWindowed();
                // The library also puts it above all others, and whoever changes to another program would not see that.
                Raylib.ClearWindowState(ConfigFlags.TopmostWindow);
                break;
            case WindowMode.Maximized: Raylib.MaximizeWindow(); break;
            // In a corner its frame could lie beyond the edge, where nobody can take hold of it.
            case WindowMode.Windowed:
                Vector2 corner = Raylib.GetMonitorPosition(Raylib.GetCurrentMonitor());
                Raylib.SetWindowPosition((int)corner.X + (monitor.Width - width) / 2,
                    (int)corner.Y + Math.Max(TitleBar, (monitor.Height - height) / 2));
                // The system knows how much room there is, and leaves its own bars free.
                if (TitleBar + height + TaskBar > monitor.Height) Raylib.MaximizeWindow();
                break;
        }
    }

    private void Restore()
    {
        if (Raylib.IsWindowFullscreen()) Raylib.ToggleFullscreen();
        else if (chosen == WindowMode.Borderless) Raylib.ToggleBorderlessWindowed();
        else if (Raylib.IsWindowMaximized()) Raylib.RestoreWindow();
    }
}
