namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A list of any length, of which only the rows in view exist. It can ask for more records at one end.</summary>
public abstract class EnhancedScrollPanelController<T> : BaseScrollPanelController<T>
{
    /// <summary>Each row has the height of what it shows.</summary>
    public bool dynamicHeight;

    public bool loadMoreEnabled;
    public LoadMoreDirection loadMoreDirection;
    public float loadMoreCellHeight = 50;
    public Template? loadMoreCellTemplate;

    protected ScrollList enhancedScroller = null!;
    protected Template cellTemplate = null!;

    /// <summary>How many records a page should have; below 1 nobody knows.</summary>
    protected int dataFetchCount = -1;

    protected List<EnhancedScrollerCellData<T>> modelData = [];

    /// <summary>Asks the owner for more records; they come through <see cref="LoadMoreDataReceived"/>.</summary>
    public Action? loadMoreEvent { get; set; }

    public Template EnhancedScrollerCellTemplate => cellTemplate;
    public bool IsAtDataLimit => Pending.Noted(true);

    /// <summary>Where the list stands afterwards: 0 is its beginning, 1 its end.</summary>
    public void ReloadData(float scrollPositionFactor)
    {
        Pending.Note();
        ReloadData();
    }

    public override void ReloadCells(List<T> updateElements) => Pending.Note();

    /// <summary>The owner keeps the joined list as its data. No records mean that there are no more.</summary>
    public void LoadMoreDataReceived(out List<T> dataSet, List<T>? updateElements)
    {
        Pending.Note();
        dataSet = [.. modelData.Select(row => row.modelData), .. updateElements ?? []];
    }

    public void AddCell(T newElement, bool checkFilters) => Pending.Note();
    public void ClearAllCells() => Pending.Note();

    public void SnapToDataIndex(int index, Action? snapCompleteAction = null)
    {
        enhancedScroller.JumpTo(index);
        snapCompleteAction?.Invoke();
    }

    public virtual int GetNumberOfCells() => Pending.Noted(0);

    /// <summary>The height of a record's row.</summary>
    public virtual float GetCellViewSize(int dataIndex) => Pending.Noted(0f);

    /// <summary>A row that shows the record.</summary>
    public virtual EnhancedScrollCellController<T>? GetCellView(int dataIndex, int cellIndex) =>
        Pending.Noted<EnhancedScrollCellController<T>?>(null);

    public virtual void CellClicked(EnhancedScrollCellController<T> host) { }
}
