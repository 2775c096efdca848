namespace Orvane.Game.Engine.Menus;

/// <summary>
/// A button that leads back within a menu, or something small that lies open in it: the key that cancels is for this first, and only
/// then for the menu.
/// </summary>
public sealed class BackKey : Component
{
    /// <summary>False when the menu has nothing to go back to within itself.</summary>
    public static bool Press(MenuPanel menu)
    {
        if (menu.Object.GetAllBelow<BackKey>().LastOrDefault(static key => key.Object.IsShown) is not { } top) return false;
        if (top.Object.Get<Button>() is { } button) button.Click?.Invoke();
        else top.Object.Active = false;
        return true;
    }
}
