namespace Orvane.Game.Engine.Config;

/// <summary>The window as the player wants it. One that they try out is taken back unless they keep it.</summary>
public sealed class PCConfiguration : SingletonManager<PCConfiguration>, IOutlivesPlayer
{
    public const string WindowModeKey = "WindowMode", WidthKey = "WindowResolutionWidth", HeightKey = "WindowResolutionHeight",
        RefreshRateKey = "WindowResolutionRefreshRate";

    public const int DefaultWindowMode = (int)Runtime.WindowMode.Windowed;

    private Dictionary<string, int>? before;
    private bool wasMaximized;

    public Resolution Resolution => Display.Resolution;

    /// <summary>The largest resolution of the screen.</summary>
    public Resolution DefaultResolution => Display.Resolutions[^1];

    public int WindowMode => Prefs.GetInt(WindowModeKey, DefaultWindowMode);
    public int ResWidth => Prefs.GetInt(WidthKey, DefaultResolution.Width);
    public int ResHeight => Prefs.GetInt(HeightKey, DefaultResolution.Height);
    public int ResRefreshRate => Prefs.GetInt(RefreshRateKey, DefaultResolution.RefreshRate);

    /// <summary>The player has not decided yet. They may not even see the window.</summary>
    public bool IsTrying => before != null;

    private IDisplay Display => Stage.Platform.Display;
    private Prefs Prefs => Stage.Platform.Prefs;

    /// <summary>Gives the window what is stored.</summary>
    public void ApplyGraphicSettings() => ApplyGraphicSettings(MapOf(WindowMode, ResWidth, ResHeight, ResRefreshRate));

    /// <summary>Applies the stored settings, by their keys.</summary>
    public void ApplyGraphicSettings(IReadOnlyDictionary<string, int> hashMap)
    {
        WindowMode mode = (WindowMode)hashMap[WindowModeKey];
        int width = hashMap[WidthKey];
        int height = hashMap[HeightKey];
        bool isSame = Display.Mode == mode && Display.Resolution == new Resolution(width, height, hashMap[RefreshRateKey]);
        // A window as large as the monitor would stand out over its edges.
        if (isSame && mode == Runtime.WindowMode.Windowed) Display.Show(Runtime.WindowMode.Maximized, width, height);
        else if (!isSame) Display.Show(mode, width, height);
    }

    /// <summary>Fills the screen, or goes back to the window that there was before.</summary>
    public void ToggleFullScreen()
    {
        if (Display.Mode is Runtime.WindowMode.FullScreen or Runtime.WindowMode.Borderless)
        {
            ScreenSize size = Configuration.WindowSize(Prefs, Display);
            Display.Show(wasMaximized ? Runtime.WindowMode.Maximized : Runtime.WindowMode.Windowed, size.Width, size.Height);
            return;
        }
        wasMaximized = Display.Mode == Runtime.WindowMode.Maximized;
        Configuration.Instance.KeepWindow();
        Display.Show(Runtime.WindowMode.Borderless, Resolution.Width, Resolution.Height);
    }

    /// <summary>Shows the player a window that they can still refuse.</summary>
    public void Try(WindowMode mode, int width, int height)
    {
        Configuration.Instance.KeepWindow();
        before ??= MapOf((int)Display.Mode, Stage.Screen.Width, Stage.Screen.Height, Resolution.RefreshRate);
        ApplyGraphicSettings(MapOf((int)mode, width, height, Resolution.RefreshRate));
    }

    public void TakeBack()
    {
        if (before is { } last) ApplyGraphicSettings(last);
        before = null;
    }

    /// <summary>The next start finds the window as it is.</summary>
    public void KeepWindow(WindowMode mode, int width, int height)
    {
        before = null;
        foreach ((string key, int value) in MapOf((int)mode, width, height, Resolution.RefreshRate)) Prefs.Set(key, value);
    }

    private static Dictionary<string, int> MapOf(int mode, int width, int height, int refreshRate) =>
        new() { [WindowModeKey] = mode, [WidthKey] = width, [HeightKey] = height, [RefreshRateKey] = refreshRate };
}
