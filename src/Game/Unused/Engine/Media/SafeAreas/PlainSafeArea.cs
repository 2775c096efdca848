namespace Orvane.Game.Engine.Media.SafeAreas;

/// <summary>The base of what follows the safe area side by side, whatever the player has chosen.</summary>
public abstract class PlainSafeArea : Component
{
    private (ScreenSize Screen, float Scale)? applied;

    public bool ConformLeft { get; set; } = true;
    public bool ConformTop { get; set; } = true;
    public bool ConformRight { get; set; } = true;
    public bool ConformBottom { get; set; } = true;

    protected Vector2 Screen => new(Stage.Screen.Width, Stage.Screen.Height);

    /// <summary>Pixels for each unit of the canvas that the object stands on.</summary>
    protected float LastScaleFactor => Object.GetAbove<Canvas>()?.Scale ?? 1;

    /// <summary>Takes an area in pixels from the lower left corner.</summary>
    public abstract void ApplySafeArea(Rect r);

    protected override void Update()
    {
        (ScreenSize, float) now = (Stage.Screen, LastScaleFactor);
        if (now == applied) return;
        applied = now;
        ApplySafeArea(new(0, 0, Screen.X, Screen.Y));
    }
}
