using System.Collections;

namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A list of any length, of which only the rows in view exist. It can ask for more records at one end.</summary>
public abstract partial class EnhancedScrollPanelController<T> : BaseScrollPanelController<T>, IListSource
{
    /// <summary>So long after a reload the list does not follow the player's hand, which still holds the old one.</summary>
    private const float SecondsOfRest = 0.1f;

    /// <summary>Each row has the height of what it shows.</summary>
    public bool dynamicHeight;

    protected ScrollList enhancedScroller = null!;
    protected Template cellTemplate = null!;
    protected List<EnhancedScrollerCellData<T>> modelData = [];

    private float reloadScrollPositionFactorIntent, measuredBreadth;

    public Template EnhancedScrollerCellTemplate => cellTemplate;

    int IListSource.Count => GetNumberOfCells();

    public override bool SafeReloadData()
    {
        if (!base.SafeReloadData()) return false;
        if (!Object.IsShown) return true;
        enhancedScroller.Locked = true;
        Run(ScheduleToScroll());
        return true;
    }

    /// <summary>Where the list stands afterwards: 0 is its beginning, 1 its end.</summary>
    public void ReloadData(float scrollPositionFactor)
    {
        reloadScrollPositionFactorIntent = scrollPositionFactor;
        ReloadData();
        reloadScrollPositionFactorIntent = 0;
    }

    public override void ReloadCells(List<T> updateElements)
    {
        modelData = [.. updateElements.Select(record => new EnhancedScrollerCellData<T>(record))];
        ResizeScroller();
        enhancedScroller.Share = new(0, reloadScrollPositionFactorIntent);
    }

    /// <summary>The list stays where the player has moved it.</summary>
    public void AddCell(T newElement, bool checkFilters)
    {
        if (checkFilters && !CheckFilter(newElement)) return;
        modelData.Add(new(newElement));
        ResizeScroller();
    }

    public void ClearAllCells()
    {
        modelData.Clear();
        enhancedScroller.Reload();
    }

    public void SnapToDataIndex(int index, Action? snapCompleteAction = null)
    {
        enhancedScroller.JumpTo(index);
        snapCompleteAction?.Invoke();
    }

    public virtual int GetNumberOfCells() => modelData.Count == 0 ? 0 : modelData.Count + (loadMoreEnabled ? 1 : 0);

    /// <summary>The height of a record's row; 0 while only the filled row can tell.</summary>
    public virtual float GetCellViewSize(int dataIndex) => IsLoadMoreIndex(dataIndex) ? loadMoreCellHeight : modelData[ModelIndex(dataIndex)].cellSize;

    /// <summary>A row that shows the record.</summary>
    public virtual EnhancedScrollCellController<T> GetCellView(int dataIndex, int cellIndex)
    {
        if (IsLoadMoreIndex(dataIndex)) return GetLoadMoreCell();
        EnhancedScrollCellController<T> cell = Take<EnhancedScrollCellController<T>>(cellTemplate, $"Cell {dataIndex}");
        (cell.cellIndex, cell.dataIndex, cell.ClickedDelegate) = (cellIndex, dataIndex, CellClicked);
        cell.SetData(modelData[ModelIndex(dataIndex)]);
        return cell;
    }

    public virtual void CellClicked(EnhancedScrollCellController<T> host) { }

    float IListSource.LengthOf(ScrollList list, int index)
    {
        // Texts break elsewhere in a list of another breadth.
        if (list.Box.Size.X != measuredBreadth) modelData.ForEach(row => row.cellSize = 0);
        measuredBreadth = list.Box.Size.X;
        return GetCellViewSize(index);
    }

    SceneObject IListSource.RowFor(ScrollList list, int index) => GetCellView(index, index).Object;

    void IListSource.Measured(int index, float length)
    {
        if (!IsLoadMoreIndex(index)) modelData[ModelIndex(index)].cellSize = length;
    }

    protected override void Start()
    {
        base.Start();
        enhancedScroller.Show(this);
        if (loadMoreEnabled) enhancedScroller.Changed += ScrollerScrolled;
    }

    protected override void OnDisable() => enhancedScroller.Locked = false;

    private void ResizeScroller()
    {
        if (dynamicHeight) enhancedScroller.MeasureAll();
        else enhancedScroller.Reload();
    }

    private IEnumerator ScheduleToScroll()
    {
        yield return Yielders.Get(SecondsOfRest);
        enhancedScroller.Locked = false;
    }

    private TCell Take<TCell>(Template template, string name) where TCell : Component
    {
        SceneObject row = enhancedScroller.Take(template);
        row.Name = name;
        return row.Get<TCell>() ?? throw new InvalidOperationException($"'{template.Name}' is no {typeof(TCell).Name}, so it is no row of '{Object}'.");
    }
}
