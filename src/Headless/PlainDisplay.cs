using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>A window that takes every size and mode.</summary>
public sealed class PlainDisplay : IDisplay
{
    public Resolution Resolution { get; private set; } = new(1920, 1080, 60);
    public IReadOnlyList<Resolution> Resolutions { get; } = [new(1280, 720, 60), new(1920, 1080, 60)];
    public WindowMode Mode { get; private set; } = WindowMode.Windowed;
    public int FrameRate { get; set; } = 60;

    public void Show(WindowMode mode, int width, int height)
    {
        Mode = mode;
        if (mode == WindowMode.FullScreen) Resolution = new(width, height, Resolution.RefreshRate);
    }
}
