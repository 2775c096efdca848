using Orvane.Runtime;
using SDL;
using static SDL.SDL3;

namespace Orvane.Desktop;

/// <summary>The window's modes and sizes, in pixels: some systems count in larger units.</summary>
internal sealed unsafe class Display(SDL_Window* window) : IDisplay
{
    private static readonly (int Width, int Height)[] common =
    [
        (1024, 768), (1280, 720), (1280, 800), (1366, 768), (1600, 900), (1920, 1080), (1920, 1200), (2560, 1440), (2560, 1600),
        (3440, 1440), (3840, 2160),
    ];

    /// <summary>Settings can say anything; a lower rate would look like a crash, and none at all would keep the processor busy.</summary>
    private const int LeastFrameRate = 15;

    private int frameRate;
    private ulong nextFrame;

    /// <summary>How it fills the screen when it does.</summary>
    private WindowMode filling = WindowMode.Borderless;

    /// <summary>It fills the screen where no window manager sees to that.</summary>
    private bool fillsAlone;

    /// <summary>The window that there was before it filled the screen.</summary>
    private (SDL_DisplayID Monitor, ScreenSize Size, int X, int Y)? before;

    /// <summary>The player can also maximize the window, have it fill the screen, and undo both, without the game.</summary>
    public WindowMode Mode
    {
        get
        {
            SDL_WindowFlags flags = SDL_GetWindowFlags(window);
            return fillsAlone || flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) ? filling
                : flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED) ? WindowMode.Maximized : WindowMode.Windowed;
        }
    }

    public Resolution Resolution => Measure(SDL_GetCurrentDisplayMode(Monitor));

    public IReadOnlyList<Resolution> Resolutions
    {
        get
        {
            // A full screen that is smaller changes the monitor as long as it lasts.
            Resolution whole = Measure(SDL_GetDesktopDisplayMode(Monitor));
            return [.. common.Where(size => size.Width <= whole.Width && size.Height <= whole.Height && size != (whole.Width, whole.Height))
                .Select(size => new Resolution(size.Width, size.Height, whole.RefreshRate)), whole];
        }
    }

    public int FrameRate { get => frameRate; set => frameRate = Math.Max(value, LeastFrameRate); }

    /// <summary>What the game can draw on.</summary>
    public ScreenSize Size
    {
        get
        {
            int width, height;
            SDL_GetWindowSizeInPixels(window, &width, &height);
            return new(width, height);
        }
    }

    private SDL_DisplayID Monitor => SDL_GetDisplayForWindow(window);

    public void Show(WindowMode mode, int width, int height)
    {
        SDL_DisplayID monitor = Monitor;
        bool fills = mode is WindowMode.FullScreen or WindowMode.Borderless;
        if (fills && Mode == WindowMode.Windowed)
        {
            int x, y;
            SDL_GetWindowPosition(window, &x, &y);
            before = (monitor, Size, x, y);
        }
        SDL_SetWindowFullscreen(window, false);
        fillsAlone = false;
        if (Mode == WindowMode.Maximized) SDL_RestoreWindow(window);
        if (fills)
        {
            filling = mode;
            // Where it was before it was maximized may be another monitor.
            int middle = (int)SDL_WINDOWPOS_CENTERED_DISPLAY(monitor);
            SDL_SetWindowPosition(window, middle, middle);
            SDL_DisplayMode closest;
            // Without a mode of its own it takes the monitor as it is.
            bool hasMode = mode == WindowMode.FullScreen && SDL_GetClosestFullscreenDisplayMode(monitor, width, height, 0, true, &closest);
            SDL_SetWindowFullscreenMode(window, hasMode ? &closest : null);
            SDL_SetWindowFullscreen(window, true);
            // Window managers see to that, but not every screen has one.
            fillsAlone = !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
            if (fillsAlone) Place(monitor, Resolution.Width, Resolution.Height);
            return;
        }
        if (!Place(monitor, width, height) || mode == WindowMode.Maximized) SDL_MaximizeWindow(window);
        else if (before is { } last && last.Monitor == monitor && last.Size == new ScreenSize(width, height))
            SDL_SetWindowPosition(window, last.X, last.Y);
        before = null;
    }

    /// <summary>Waits until the next frame is due.</summary>
    public void AwaitFrame()
    {
        if (frameRate == 0) return;
        ulong now = SDL_GetTicksNS();
        if (now < nextFrame) SDL_DelayNS(nextFrame - now);
        nextFrame = Math.Max(now, nextFrame) + 1_000_000_000 / (ulong)frameRate;
    }

    /// <summary>In the middle of what the system leaves free there. False when there is no room for its height and its frame.</summary>
    private bool Place(SDL_DisplayID monitor, int width, int height)
    {
        SDL_Rect free;
        SDL_GetDisplayUsableBounds(monitor, &free);
        int top, left, bottom, right;
        SDL_GetWindowBordersSize(window, &top, &left, &bottom, &right);
        float scale = SDL_GetWindowPixelDensity(window);
        int most = free.h - top - bottom;
        width = Math.Clamp((int)(width / scale), Window.LeastWidth, Math.Max(Window.LeastWidth, free.w - left - right));
        height = Math.Max((int)(height / scale), Window.LeastHeight);
        SDL_SetWindowSize(window, width, Math.Min(height, Math.Max(most, Window.LeastHeight)));
        SDL_SetWindowPosition(window, free.x + (free.w - width) / 2, free.y + top + Math.Max(0, (most - height) / 2));
        return height <= most;
    }

    private static Resolution Measure(SDL_DisplayMode* mode) => mode == null ? default
        : new((int)(mode->w * mode->pixel_density), (int)(mode->h * mode->pixel_density), (int)MathF.Round(mode->refresh_rate));
}
