using Orvane.Game.Engine.Layer.Extensions;

namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A grid of any number of records, of which only the rows near the view exist. Padding stands for the others.</summary>
public abstract class GridScrollPanelController<T> : BaseScrollPanelController<T>
{
    /// <summary>The cell of all records, unless <see cref="GetCellTemplate"/> says otherwise.</summary>
    protected Template defaultCellTemplate = null!;

    protected ScrollArea scrollRect = null!;
    protected Tiles gridLayoutGroup = null!;

    private readonly RowWindow<GridScrollCellController> activeCells;
    private List<T> _cellData = [];

    /// <summary>The grid's own padding, before any row was left out.</summary>
    private Insets padding;

    protected GridScrollPanelController() => activeCells = new(PlaceCell, ReturnCell);

    /// <summary>None until the first records are there.</summary>
    protected SceneObjectPool<GridScrollCellController>? CellPool { get; private set; }

    public bool IsVertical => scrollRect.Vertical;

    /// <summary>0 when not even one fits.</summary>
    public int NumberOfCellsInARow
    {
        get
        {
            if (gridLayoutGroup.Rule != TileRule.Flexible) return gridLayoutGroup.Count;
            float cell = gridLayoutGroup.Tile[Across], gap = gridLayoutGroup.Gap[Across];
            float room = gridLayoutGroup.Box.Size[Across] - padding.Along(Across);
            return cell <= 0 ? 0 : Math.Max(0, (int)((room + gap) / (cell + gap)));
        }
    }

    /// <summary>Rows follow each other along this axis, the cells of a row across it.</summary>
    private int Along => IsVertical ? 1 : 0;

    private int Across => 1 - Along;

    /// <summary>From the beginning of one row to that of the next.</summary>
    private float RowStep => gridLayoutGroup.Tile[Along] + gridLayoutGroup.Gap[Along];

    public override void ReloadCells(List<T> updateElements)
    {
        _cellData = updateElements;
        CellPool ??= new(gridLayoutGroup.Object);
        activeCells.Clear();
        UpdateGrid();
    }

    public virtual int GetNumberOfCells() => _cellData.Count;

    /// <summary>A cell that shows the record.</summary>
    public virtual GridScrollCellController GetCell(int cellIndex)
    {
        GridScrollCellController cell = CellPool!.GetNext(GetCellTemplate(cellIndex));
        cell.ClickedDelegate = CellClicked;
        cell.UpdateCell(GetDataForIndex(cellIndex), cellIndex);
        return cell;
    }

    public virtual Template GetCellTemplate(int cellIndex) => defaultCellTemplate;
    public virtual T GetDataForIndex(int cellIndex) => _cellData[cellIndex];

    /// <summary>How many rows exist beyond those in view.</summary>
    public virtual int GetRowBufferCount() => 5;

    /// <summary>For whoever changes the grid's own padding.</summary>
    public void GridPaddingUpdated(Insets offset) => padding = offset;

    public void OnScrollViewportChanged() => UpdateGrid();

    /// <summary>Gives all cells back, and the store of cells too if need be.</summary>
    public void ClearPool(bool clearPool)
    {
        activeCells.Clear();
        if (!clearPool) return;
        CellPool?.Dispose();
        CellPool = null;
    }

    protected override void Awake()
    {
        if (scrollRect is { Vertical: true, Horizontal: true })
            Stage.Run.Log.Error("GridScrollPanelController scrollRect must be vertical or horizontal, not both.");
        gridLayoutGroup.Object.DestroyChildSceneObjects();
        GridPaddingUpdated(gridLayoutGroup.Padding);
        scrollRect.Changed += _ => UpdateGrid();
        scrollRect.Object.GetOrAdd<ScrollerViewport>().rectDimensionsChanged += OnScrollViewportChanged;
    }

    protected override void OnDestroy() => CellPool?.Dispose();

    private void UpdateGrid()
    {
        int cells = GetNumberOfCells(), inRow = NumberOfCellsInARow;
        if (CellPool == null) return;
        if (cells == 0 || inRow == 0 || RowStep <= 0)
        {
            activeCells.Clear();
            gridLayoutGroup.Padding = padding;
            return;
        }
        int rows = (cells + inRow - 1) / inRow, inView = (int)MathF.Ceiling(scrollRect.Box.Size[Along] / RowStep), buffer = GetRowBufferCount();
        int shown = Math.Min(inView + buffer, rows);
        float place = Math.Clamp(scrollRect.Share[Along], 0, 1);
        int above = Math.Clamp((int)MathF.Floor(place * (rows - inView)) - buffer / 2, 0, rows - shown);
        activeCells.Show(above * inRow, Math.Min(shown * inRow, cells - above * inRow));
        LeaveRoom(MathF.Truncate(above * RowStep), MathF.Truncate((rows - shown - above) * RowStep));
    }

    /// <summary>The rows that do not exist take their place all the same.</summary>
    private void LeaveRoom(float before, float after) => gridLayoutGroup.Padding = IsVertical
        ? padding with { Top = padding.Top + before, Bottom = padding.Bottom + after }
        : padding with { Left = padding.Left + before, Right = padding.Right + after };

    private GridScrollCellController PlaceCell(int index)
    {
        GridScrollCellController cell = GetCell(index);
        if (index < activeCells.First) cell.Object.SendToBack();
        else cell.Object.BringToFront();
        return cell;
    }

    private void ReturnCell(GridScrollCellController cell)
    {
        if (cell.Exists()) CellPool!.Return(cell);
        else OvsDebug.LogWarning("RepurposeRowOfCells: An active cell has been destroyed unexpectedly.");
    }
}
