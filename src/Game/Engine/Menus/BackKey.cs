namespace Orvane.Game.Engine.Menus;

/// <summary>
/// Something that lies open, or the button that closes it: the key that cancels is for what was opened last, and only when nothing is left
/// for the menu or the scene around.
/// </summary>
public sealed class BackKey : Component
{
    /// <summary>What the key does here. Without it the object's own button is pressed; what has none goes.</summary>
    public Action? Back { get; set; }

    private long openedAt;

    /// <summary>False when nothing lies open there.</summary>
    public static bool Press(SceneObject around)
    {
        // Of those that came together the topmost.
        if (around.GetAllBelow<BackKey>().Where(static key => key.Object.IsShown).OrderBy(static key => key.openedAt).LastOrDefault()
            is not { } top) return false;
        if (top.Back is { } back) back();
        else if (top.Object.Get<Button>() is { } button) button.TryClick();
        else top.Object.Active = false;
        return true;
    }

    protected override void OnEnable() => openedAt = Stage.Clock.Frame;
}
