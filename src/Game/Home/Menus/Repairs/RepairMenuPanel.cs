namespace Orvane.Game.Home.Menus.Repairs;

/// <summary>Repairs broken items.</summary>
public sealed class RepairMenuPanel : MenuPanel
{
    private static readonly PerRun<OvItem?> broken = new();

    /// <summary>The broken stack: set before the menu is shown.</summary>
    public static OvItem? SelectedExpendedOvItem { get => broken.Value; set => broken.Value = value; }
}
