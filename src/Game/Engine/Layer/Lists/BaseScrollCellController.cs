namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>One cell of a list.</summary>
public abstract class BaseScrollCellController : Component
{
    public Action<BaseScrollCellController>? ClickedDelegate { get; set; }
    public bool interactable { get; set; } = true;

    /// <summary>Shows a record.</summary>
    public virtual void UpdateCell<T>(T update, int index) { }

    /// <summary>What a click on the cell calls.</summary>
    public virtual void CellClicked()
    {
        if (interactable) ClickedDelegate?.Invoke(this);
    }
}
