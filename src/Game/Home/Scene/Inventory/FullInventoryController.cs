namespace Orvane.Game.Home.Scene.Inventory;

/// <summary>Switches between the inventory bar and the grid that fills the screen.</summary>
public sealed class FullInventoryController : Component
{
    private const float ExtraHeight = 100;

    private static readonly PerRun<FullInventoryController?> current = new();

    public SceneObject horizontalViewPort = null!, verticalViewPort = null!;

    /// <summary>Shown beside the bar alone, and beside the grid alone.</summary>
    public List<SceneObject> MinimiseObjects { get; } = [];
    public List<SceneObject> NonMiniseObjects { get; } = [];

    public SceneObject inventoryFrame = null!, inventoryButtonContainer = null!, openInventoryButton = null!, arrowSprite = null!;
    public InventoryGridScrollController inventoryGridScrollController = null!;

    private float frameHeight, buttonsBottom;
    private bool isWaiting;

    /// <summary>Null outside the home scenes.</summary>
    public static FullInventoryController? instance
    {
        get => current.Value.Exists() ? current.Value : null;
        private set => current.Value = value;
    }

    /// <summary>The grid fills the screen.</summary>
    public bool IsOn { get; private set; }

    public void OpenFullInventoryClick()
    {
        RefreshSwitchingInventoryState(!IsOn);
        SoundManager.Click();
    }

    public void Close()
    {
        isWaiting = false;
        if (IsOn) RefreshSwitchingInventoryState(false);
    }

    /// <summary>While another list is open the grid gives way, and comes back with the items.</summary>
    public void Wait(bool waits)
    {
        if (waits ? !IsOn : !isWaiting) return;
        isWaiting = waits;
        RefreshSwitchingInventoryState(!waits);
    }

    public void Refresh()
    {
        if (IsOn) inventoryGridScrollController.RefreshView();
    }

    public void UpdateFullScreenInventory(List<OvMainItem> items) => inventoryGridScrollController.UpdateData(items, IsOn);

    public void ShowButtonOpenFullScreenInventory(bool show) => openInventoryButton.Active = show;

    protected override void Awake()
    {
        // A scene that comes while the last one goes brings the one that counts.
        instance?.Object.Destroy();
        instance = this;
        frameHeight = inventoryFrame.Box.Extent.Y;
        buttonsBottom = inventoryButtonContainer.Box.LowerLeft.Y;
    }

    protected override void OnDestroy()
    {
        if (instance == this || current.Value == this) instance = null;
    }

    private void RefreshSwitchingInventoryState(bool isOn)
    {
        IsOn = isOn;
        verticalViewPort.Active = isOn;
        horizontalViewPort.Active = !isOn;
        foreach (SceneObject item in MinimiseObjects) item.Active = !isOn;
        foreach (SceneObject item in NonMiniseObjects) item.Active = isOn;
        float extra = isOn ? ExtraHeight : 0;
        inventoryFrame.Box.Extent = inventoryFrame.Box.Extent with { Y = frameHeight + extra };
        inventoryButtonContainer.Box.Bottom(buttonsBottom + extra);
        arrowSprite.Box.Scale = new(1, isOn ? 1 : -1);
        Refresh();
    }
}
