namespace Orvane.Game.Galaxy.Map;

/// <summary>The base of what gathers around a star system on the map.</summary>
public abstract class GalaxySystemIndicator : Component
{
    private static readonly Color pressed = new(0.5f, 0.5f, 0.5f);

    /// <summary>The sign's picture.</summary>
    public Image attachedSprite = null!;

    public Action? buttonClickedAction;

    /// <summary>The star where the sign stands; null under way.</summary>
    public SystemNodeEntity? node;

    /// <summary>The smaller, the nearer to the place above the star.</summary>
    public int displayPriority = 99;

    public int GetDisplayPriority() => displayPriority;
    public void UpdateSpriteFacing(bool flip) => attachedSprite.FlipX = flip;
    public void ButtonClicked() => buttonClickedAction?.Invoke();

    public void OnPointerDown()
    {
        if (Object.Alpha > 0 && attachedSprite.Color.A > 0) Object.Tint = pressed;
    }

    public void OnPointerUp() => Object.Tint = Color.White;
}
