namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>One row of an <see cref="EnhancedScrollPanelController{T}"/>. It shows another record whenever the list moves.</summary>
public abstract class EnhancedScrollCellController<T> : Component
{
    public EnhancedScrollerCellData<T>? cellData { get; private set; }
    public Action<EnhancedScrollCellController<T>>? ClickedDelegate { get; set; }
    public int cellIndex { get; set; }
    public int dataIndex { get; set; }

    /// <summary>In view at present.</summary>
    public bool active => Object.IsShown;

    public virtual void RefreshCellView() => UpdateUI();

    public virtual void SetData(EnhancedScrollerCellData<T> data)
    {
        cellData = data;
        UpdateUI();
    }

    /// <summary>Fills the row from its record.</summary>
    public virtual void UpdateUI() { }

    /// <summary>What a click on the row calls.</summary>
    public virtual void CellClicked() => ClickedDelegate?.Invoke(this);
}
