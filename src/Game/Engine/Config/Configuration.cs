namespace Orvane.Game.Engine.Config;

/// <summary>
/// Which server the game talks to, what this edition has, and what the player prefers. Each of these has a file of its own.
/// </summary>
public sealed partial class Configuration : SingletonManager<Configuration>, IOutlivesPlayer
{
    public const int FREE_RIDUDIV_LIMIT = 120;

    private static readonly PerRun<Deployment> deployment = new(() => new());
    private static readonly PerRun<Switches> switches = new(() => new());

    /// <summary>No scene brings it; a template may switch the mouse off.</summary>
    public bool disableMouseInput;

    public float zoomSensitivity = 1;

    /// <summary>Set once, before the game's first scene.</summary>
    public static Deployment Deployment { get => deployment.Value; set => deployment.Value = value; }

    /// <summary>The regional edition. What that means is asked of <see cref="Edition"/>.</summary>
    public static bool isChinaBuild => Deployment.IsRegional;

    /// <summary>While a scene that was loaded ahead takes over; the home scenes wait for its end.</summary>
    public static bool sceneTransitioning { get => switches.Value.SceneTransitioning; set => switches.Value.SceneTransitioning = value; }

    public static bool mobileUITestMode { get => switches.Value.MobileUITestMode; set => switches.Value.MobileUITestMode = value; }

    /// <summary>The bank lists all offers, not only the valid ones.</summary>
    public static bool showAllBankOffers { get => switches.Value.ShowAllBankOffers; set => switches.Value.ShowAllBankOffers = value; }

    /// <summary>The design tables come one by one instead of in one bundle.</summary>
    public static bool disableUnionDownload
    {
        get => switches.Value.DisableUnionDownload;
        set => switches.Value.DisableUnionDownload = value;
    }

    public static bool enableLogging { get => OvsDebug.IsOn; set => OvsDebug.IsOn = value; }

    /// <summary>The purchase of a web store that is being claimed.</summary>
    public static string? pleyEntitlementId { get => switches.Value.PleyEntitlementId; set => switches.Value.PleyEntitlementId = value; }

    /// <summary>How far menus keep from the edges of a screen that is no rectangle.</summary>
    public static float leftScreenAdaptationValue
    {
        get => switches.Value.LeftScreenAdaptation;
        set => switches.Value.LeftScreenAdaptation = value;
    }

    public static float rightScreenAdaptationValue
    {
        get => switches.Value.RightScreenAdaptation;
        set => switches.Value.RightScreenAdaptation = value;
    }

    public static int scaleFactorModifier { get => switches.Value.ScaleFactorModifier; set => switches.Value.ScaleFactorModifier = value; }

    /// <summary>Lets developers fly the camera for a film.</summary>
    public static bool EnableCinematics { get => switches.Value.EnableCinematics; set => switches.Value.EnableCinematics = value; }

    // What this edition never is.
    public static bool udpIAPBuild => false;
    public static bool syncTestBuild => false;
    public static bool isSpecialShapedScreen => false;

    /// <summary>In megabytes: the loading scene only asks before a larger one.</summary>
    public double LastDownloadSize { get; set; }

    /// <summary>The player looks at the game's window.</summary>
    public bool HasFocus { get; private set; } = true;

    public bool TestMode { get; set; }
    public bool StartTutorialFromBeginning { get; private set; }

    /// <summary>
    /// Before the game's first scene: reads what the player has chosen, so that the window and the first texts are right.
    /// </summary>
    public static void Begin(Deployment chosen)
    {
        Deployment = chosen;
        _ = Instance;
        _ = LocalizationManager.Instance;
    }

    /// <summary>Gives the window the size and mode that are stored. Without a stored mode it stays as it is.</summary>
    public void SetResolution()
    {
        scaleFactorModifier = 1;
        if (Prefs.Has(PCConfiguration.WindowModeKey)) PCConfiguration.Instance.ApplyGraphicSettings();
    }

    /// <summary>How large the player left the window, so that it opens like that. The first one takes two thirds of the monitor.</summary>
    public static ScreenSize WindowSize(Prefs prefs, IDisplay display) => new(
        prefs.GetInt(PCConfiguration.WidthKey, Math.Max(1280, display.Resolution.Width * 2 / 3)),
        prefs.GetInt(PCConfiguration.HeightKey, Math.Max(720, display.Resolution.Height * 2 / 3)));

    /// <summary>The next start finds the window as it is. One that fills the monitor keeps the size that it had before.</summary>
    public void KeepWindow()
    {
        if (PCConfiguration.Instance.IsTrying) return;
        WindowMode mode = Stage.Platform.Display.Mode;
        Prefs.Set(PCConfiguration.WindowModeKey, (int)mode);
        if (mode != WindowMode.Windowed) return;
        Prefs.Set(PCConfiguration.WidthKey, Stage.Screen.Width);
        Prefs.Set(PCConfiguration.HeightKey, Stage.Screen.Height);
    }

    protected override void Awake()
    {
        DropDamagedPreferences();
        TestMode = Stored("TestMode") == 1;
        StartTutorialFromBeginning = Stored("StartTutorialFromBeginning") != 0;
        mobileUITestMode = Stored("UITestMode") != 0;
        enableLogging = Stored("enableLogging") != 0;
        disableUnionDownload = Stored("disableUnionDownload") != 0;
        showAllBankOffers = Stored("ShowAllBankOffers") != 0;
        zoomSensitivity = Prefs.GetFloat("ZoomSensitivity", 1);
        leftScreenAdaptationValue = Prefs.GetFloat("leftOffsetValue", 1);
        rightScreenAdaptationValue = Prefs.GetFloat("rightOffsetValue", 1);
        SetResolution();
        Stage.Platform.Display.FrameRate = Stored("TargetFPS", UsualFrameRate);
    }

    protected override void OnFocus(bool focused) => HasFocus = focused;

    private sealed class Switches
    {
        public bool SceneTransitioning, MobileUITestMode, ShowAllBankOffers, DisableUnionDownload, EnableCinematics;
        public string? PleyEntitlementId;
        public float LeftScreenAdaptation = 1, RightScreenAdaptation = 1;
        public int ScaleFactorModifier = 1;
    }
}
