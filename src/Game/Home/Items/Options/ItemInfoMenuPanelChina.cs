namespace Orvane.Game.Home.Items.Options;

/// <summary>The regional edition's card of an item.</summary>
public class ItemInfoMenuPanelChina : MenuPanel
{
    private static readonly PerRun<OvItem?> shown = new();

    /// <summary>Set before the panel opens; none while it is closed.</summary>
    public static OvItem? selectedItem { get => shown.Value; set => shown.Value = value; }
}
