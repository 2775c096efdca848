namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A grid of any number of records, of which only the rows near the view exist. Padding stands for the others.</summary>
public abstract class GridScrollPanelController<T> : BaseScrollPanelController<T>
{
    /// <summary>The cell of all records, unless <see cref="GetCellTemplate"/> says otherwise.</summary>
    protected Template defaultCellTemplate = null!;

    protected ScrollArea scrollRect = null!;
    protected Tiles gridLayoutGroup = null!;

    /// <summary>None until the first records are there.</summary>
    protected SceneObjectPool<GridScrollCellController>? CellPool { get; private set; }

    public bool IsVertical => scrollRect.Vertical;

    public override void ReloadCells(List<T> updateElements) => Pending.Note();

    public virtual int GetNumberOfCells() => Pending.Noted(0);
    public virtual GridScrollCellController? GetCell(int cellIndex) => Pending.Noted<GridScrollCellController?>(null);
    public virtual Template GetCellTemplate(int cellIndex) => defaultCellTemplate;
    public virtual T? GetDataForIndex(int cellIndex) => Pending.Noted<T?>(default);

    /// <summary>How many rows exist beyond those in view.</summary>
    public virtual int GetRowBufferCount() => 5;

    /// <summary>For whoever changes the grid's own padding.</summary>
    public void GridPaddingUpdated(Insets offset) => Pending.Note();

    public void OnScrollViewportChanged() => Pending.Note();

    protected override void OnDestroy()
    {
        CellPool?.Dispose();
        CellPool = null;
    }
}
