namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>
/// Keeps its object within the part of the screen where it can be seen and touched. How much of the left and right edge is
/// respected is the player's choice, for screens that are no rectangle.
/// </summary>
public partial class OvsSafeArea : Component
{
    private const string LeftKey = "leftOffsetValue", RightKey = "rightOffsetValue";

    /// <summary>For a device that does not say where its screen ends, in shares of the screen.</summary>
    private static readonly Rect NSA_DefaultDevice = new(0.054187194f, 0, 0.89162564f, 1);

    private Canvas? _canvasScaler;
    private (Rect Area, ScreenSize Screen, float Scale) applied;
    private (float Left, float Right) adaptation;
    private bool _updateCache = true;

    /// <summary>False ignores the safe area in this direction.</summary>
    public bool ConformX { get; set; } = true;

    public bool ConformY { get; set; } = true;

    /// <summary>The canvas of the scene's menus; null before the scene has one.</summary>
    public Canvas? CanvasScaler =>
        _canvasScaler.Exists() ? _canvasScaler : _canvasScaler = GameController.CurrentSceneController?.GetUICanvas()?.Get<Canvas>();

    protected Vector2 Screen => new(Stage.Screen.Width, Stage.Screen.Height);

    private static (float Left, float Right) Chosen
    {
        get => (Configuration.leftScreenAdaptationValue, Configuration.rightScreenAdaptationValue);
        set
        {
            Configuration.leftScreenAdaptationValue = value.Left;
            Configuration.rightScreenAdaptationValue = value.Right;
        }
    }

    /// <summary>Applies the safe area when anything has changed.</summary>
    public void Refresh()
    {
        bool isChosenAnew = Chosen != adaptation;
        if (Chosen == (1, 1)) FillScreen();
        Rect area = new(NSA_DefaultDevice.X * Screen.X, 0, NSA_DefaultDevice.Width * Screen.X, Screen.Y);
        (Rect area, ScreenSize Screen, float) now = (area, Stage.Screen, CanvasScaler?.Scale ?? 1);
        if (!isChosenAnew && !_updateCache && now == applied) return;
        applied = now;
        ApplySafeArea(area);
        adaptation = Chosen;
    }

    /// <summary>Takes an area in pixels from the lower left corner.</summary>
    public virtual void ApplySafeArea(Rect r)
    {
        if (SharesOf(r) is not var (min, max)) return;
        Anchor(min with { X = min.X * Chosen.Left }, max with { X = 1 - (1 - max.X) * Chosen.Right });
    }

    protected override void Awake()
    {
        Prefs prefs = Stage.Platform.Prefs;
        Chosen = adaptation = (prefs.GetFloat(LeftKey, 1), prefs.GetFloat(RightKey, 1));
        Refresh();
    }

    protected override void Update()
    {
        Refresh();
        _updateCache = false;
    }

    /// <summary>The area without the directions that are ignored.</summary>
    protected Rect Conform(Rect r)
    {
        if (!ConformX) r = r with { X = 0, Width = Screen.X };
        return ConformY ? r : r with { Y = 0, Height = Screen.Y };
    }

    /// <summary>The corners of the area in shares of the screen; none while there is no screen.</summary>
    protected (Vector2 Min, Vector2 Max)? SharesOf(Rect r)
    {
        r = Conform(r);
        return Screen is { X: >= 1, Y: >= 1 } ? (new Vector2(r.X, r.Y) / Screen, new Vector2(r.Right, r.Top) / Screen) : null;
    }

    protected void Anchor(Vector2 min, Vector2 max)
    {
        if (min.X < 0 || min.Y < 0 || max.X < 0 || max.Y < 0) return;
        Box.AnchorMin = min;
        Box.AnchorMax = max;
    }

    /// <summary>The player has never chosen, and nothing is hidden: menus use the whole screen from now on.</summary>
    private void FillScreen()
    {
        Chosen = adaptation = (0, 0);
        Stage.Platform.Prefs.Set(LeftKey, 0f);
        Stage.Platform.Prefs.Set(RightKey, 0f);
        PlayerPrefsHelper.Save();
    }
}
