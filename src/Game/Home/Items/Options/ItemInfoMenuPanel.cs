namespace Orvane.Game.Home.Items.Options;

/// <summary>What an item is and does.</summary>
public class ItemInfoMenuPanel : MenuPanel
{
    private static readonly PerRun<OvItem?> shown = new();

    /// <summary>Set before the panel opens; none while it is closed.</summary>
    public static OvItem? selectedItem { get => shown.Value; set => shown.Value = value; }
}
