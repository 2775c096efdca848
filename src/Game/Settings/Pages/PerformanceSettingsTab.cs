namespace Orvane.Game.Settings.Pages;

/// <summary>Effects, speed and the window. A window is tried out first: the player may not see what they chose.</summary>
public sealed partial class PerformanceSettingsTab : SerializableSettingTab
{
    private const string Optimizer = "battleOptimizer", Lighting = "lightingMode", Shake = "battleShake", LowRate = "lowFPSMode",
        Window = "WindowMode", Size = "graphicsResolution";

    private const int LowFrameRate = 30, UsualFrameRate = 60;

    private Text optimizerText = null!, shakeText = null!, rateText = null!, lightingText = null!, windowText = null!, sizeText = null!;
    private SceneObject lightingRow = null!;

    private static PCConfiguration Screen => PCConfiguration.Instance;
    private IReadOnlyList<Resolution> Sizes => Stage.Platform.Display.Resolutions;

    private WindowMode ChosenMode => clonedHashMap.ContainsKey(Window) ? (WindowMode)GetBufferInt(Window) : Stage.Platform.Display.Mode;

    /// <summary>The chosen size, or else that of the window, or the one that it had last.</summary>
    private (int Width, int Height) ChosenSize
    {
        get
        {
            if (clonedHashMap.ContainsKey(Size) && Sizes.ElementAtOrDefault(GetBufferInt(Size)) is { Width: > 0 } chosen)
                return (chosen.Width, chosen.Height);
            IDisplay display = Stage.Platform.Display;
            ScreenSize size = display.Mode == WindowMode.Windowed ? Stage.Screen : Configuration.WindowSize(Prefs, display);
            return (size.Width, size.Height);
        }
    }

    /// <summary>What fills the screen has its size, whatever the window had before.</summary>
    private (int Width, int Height) ShownSize => ChosenMode switch
    {
        WindowMode.Borderless => (Stage.Platform.Display.Resolution.Width, Stage.Platform.Display.Resolution.Height),
        WindowMode.Maximized => (Stage.Screen.Width, Stage.Screen.Height),
        _ => ChosenSize,
    };

    public void ToggleBattleOptimizer() => ChangeNow(Optimizer, !Settings.BattleOptimizerEnabled);
    public void ToggleBattleShake() => ChangeNow(Shake, !Settings.BattleShakeEnabled);

    public void ToggleFPS()
    {
        ChangeNow(LowRate, !Settings.LowerFPSEnabled);
        Stage.Platform.Display.FrameRate = Settings.LowerFPSEnabled ? LowFrameRate : UsualFrameRate;
    }

    public void ToggleLightingMode()
    {
        FlipBufferBool(Lighting);
        UpdateButtonStates();
    }

    /// <summary>Windowed, borderless, full screen.</summary>
    public void ToggleFullscreenMode()
    {
        WindowMode next = ChosenMode switch
        {
            WindowMode.Borderless => WindowMode.FullScreen,
            WindowMode.Windowed => WindowMode.Borderless,
            _ => WindowMode.Windowed,
        };
        // A window has room for its frame; the full screen is as sharp as it can be.
        int largest = Sizes.Count - 1;
        if (next == WindowMode.FullScreen) clonedHashMap[Size] = largest;
        else if (clonedHashMap.ContainsKey(Size) && GetBufferInt(Size) == largest) clonedHashMap.Remove(Size);
        if (next == WindowMode.Windowed && ChosenSize.Width >= Sizes[largest].Width) clonedHashMap[Size] = Math.Max(0, largest - 1);
        SetBufferVariable(Window, (int)next);
        UpdateButtonStates();
    }

    /// <summary>The next larger size, and after the largest the smallest.</summary>
    public void ToggleResolution()
    {
        (int width, _) = ChosenSize;
        int next = Sizes.TakeWhile(size => size.Width <= width).Count();
        SetBufferVariable(Size, next % Sizes.Count);
        UpdateButtonStates();
    }

    public override void UpdateButtonStates()
    {
        optimizerText.Value = StateOf("Battle Optimizer", Settings.BattleOptimizerEnabled);
        shakeText.Value = StateOf("Ship Hit Animation", Settings.BattleShakeEnabled);
        rateText.Value = $"{"Target FPS".Translate()}: {(Settings.LowerFPSEnabled ? LowFrameRate : UsualFrameRate)}";
        lightingText.Value = StateOf("Lighting", FeatureManager.enableLighting && GetBufferBool(Lighting));
        lightingRow.Active = FeatureManager.enableLighting;
        base.UpdateButtonStates();
    }

    public override void OnHashMapInitialize()
    {
        originalHashMap = new()
        {
            [Optimizer] = Settings.BattleOptimizerEnabled,
            [Lighting] = Settings.LightingSettingEnabled,
            [Shake] = Settings.BattleShakeEnabled,
            [LowRate] = Settings.LowerFPSEnabled,
        };
        base.OnHashMapInitialize();
    }

    public override void OnHashMapPreviewApply(IReadOnlyDictionary<string, object> map)
    {
        if (map != clonedHashMap) Screen.TakeBack();
        else if (ChangesWindow) Screen.Try(ChosenMode, ChosenSize.Width, ChosenSize.Height);
        if (this.Exists()) UpdateButtonStates();
    }

    public override void OnHashMapApply(Dictionary<string, object> map)
    {
        bool wasLit = Settings.LightingSettingEnabled;
        Prefs.Set("LightingModeEnabled", GetBufferBool(Lighting) ? 1 : 0);
        if (ChangesWindow) Screen.KeepWindow(ChosenMode, ChosenSize.Width, ChosenSize.Height);
        base.OnHashMapApply(map);
        // From here on the player may pull at the window, and a later change must not set it back.
        OnHashMapInitialize();
        if (wasLit != Settings.LightingSettingEnabled) GameController.LoadAgain();
    }

    protected override void Awake()
    {
        OnHashMapInitialize();
        // The player can also pull at the window itself, and it takes its size a little later than it is told.
        Follow(() => (ChosenMode, ShownSize), window =>
        {
            windowText.Value = $"{"Window Mode".Translate()}: {NameOf(window.ChosenMode).Translate()}";
            sizeText.Value = $"{"Resolution".Translate()}: {window.ShownSize.Width} x {window.ShownSize.Height}";
            sizeText.Object.GetAbove<Button>()!.Interactable = window.ChosenMode is WindowMode.Windowed or WindowMode.FullScreen;
        });
    }

    private bool ChangesWindow => clonedHashMap.ContainsKey(Window) || clonedHashMap.ContainsKey(Size);

    /// <summary>What changes at once is no pending change, and applying the others doesn't undo it.</summary>
    private void ChangeNow(string name, bool isOn)
    {
        originalHashMap[name] = isOn;
        clonedHashMap[name] = isOn;
        switch (name)
        {
            // Stored the other way round.
            case Optimizer: Store("BattleOptimizerEnabled", !isOn); break;
            case Shake: Store("BattleShakeEnabled", isOn); break;
            case LowRate: Store("TargetFPS", isOn ? LowFrameRate : UsualFrameRate); break;
        }
    }

    private static string NameOf(WindowMode mode) => mode switch
    {
        WindowMode.FullScreen => "Fullscreen",
        WindowMode.Borderless => "Borderless",
        WindowMode.Maximized => "Maximized",
        _ => "Windowed",
    };
}
