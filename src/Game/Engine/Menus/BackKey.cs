namespace Orvane.Game.Engine.Menus;

/// <summary>
/// Something that lies open, or the button that closes it: the key that cancels is for the topmost of these first, and only then for the
/// menu or the scene around.
/// </summary>
public sealed class BackKey : Component
{
    /// <summary>What the key does here. Without it the object's own button is pressed; what has none goes.</summary>
    public Action? Back { get; set; }

    /// <summary>False when nothing lies open there.</summary>
    public static bool Press(SceneObject around)
    {
        if (around.GetAllBelow<BackKey>().LastOrDefault(static key => key.Object.IsShown) is not { } top) return false;
        if (top.Back is { } back) back();
        else if (top.Object.Get<Button>() is { } button) button.TryClick();
        else top.Object.Active = false;
        return true;
    }
}
