namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Throws items out of the airlock or recycles them.</summary>
public class EjectionMenuPanel : MenuPanel
{
    private static readonly PerRun<OvMainItem?> stack = new();
    private static readonly PerRun<Action?> afterEjection = new();

    /// <summary>The stack: set before the menu is shown.</summary>
    public static OvMainItem? SelectedOvItem { get => stack.Value; set => stack.Value = value; }

    /// <summary>Runs once, after something was thrown away.</summary>
    public static Action? ejectAction { get => afterEjection.Value; set => afterEjection.Value = value; }
}
