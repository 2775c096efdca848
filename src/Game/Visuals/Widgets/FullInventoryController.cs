namespace Orvane.Game.Visuals.Widgets;

/// <summary>Switches between the inventory bar and the grid that fills the screen.</summary>
public sealed class FullInventoryController : Component
{
    private static readonly PerRun<FullInventoryController?> current = new();

    /// <summary>None outside the home scenes.</summary>
    public static FullInventoryController? instance
    {
        get => current.Value.Exists() ? current.Value : null;
        private set => current.Value = value;
    }

    /// <summary>The grid fills the screen.</summary>
    public bool IsOn { get; private set; }

    public void Close() => Pending.Note();
    public void Refresh() => Pending.Note();
    public void UpdateFullScreenInventory(List<OvItem> items) => Pending.Note();
    public void ShowButtonOpenFullScreenInventory(bool show) => Pending.Note();

    protected override void Awake() => instance = this;
}
