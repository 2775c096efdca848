namespace Orvane.Runtime;

/// <summary>The window and the monitor it stands on.</summary>
public interface IDisplay
{
    /// <summary>What the monitor shows at present.</summary>
    Resolution Resolution { get; }

    /// <summary>What the monitor can show, the largest last.</summary>
    IReadOnlyList<Resolution> Resolutions { get; }

    WindowMode Mode { get; }

    /// <summary>Frames a second at most; the monitor may allow fewer.</summary>
    int FrameRate { get; set; }

    /// <summary>Changes the window. The size counts for a window and for full screen; the other modes take the whole monitor.</summary>
    void Show(WindowMode mode, int width, int height);
}
