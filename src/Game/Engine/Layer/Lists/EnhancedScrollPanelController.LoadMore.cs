namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>
/// At one end of the list stands a row of its own. When the player comes there, the owner is asked for more records; it hands
/// them over, or an empty list when there are no more, and keeps the joined list as its data.
/// </summary>
public abstract partial class EnhancedScrollPanelController<T>
{
    public bool loadMoreEnabled;
    public LoadMoreDirection loadMoreDirection;
    public float loadMoreCellHeight = 50;
    public Template? loadMoreCellTemplate;

    /// <summary>How many records a page should have; below 1 nobody knows.</summary>
    protected int dataFetchCount = -1;

    private bool _loadingNew, _hasMoreToLoad = true;

    /// <summary>Asks the owner for more records; they come through <see cref="LoadMoreDataReceived"/>.</summary>
    public Action? loadMoreEvent { get; set; }

    /// <summary>All records are there: the last page was empty, or the first one not full.</summary>
    public bool IsAtDataLimit => !_hasMoreToLoad || dataFetchCount >= 1 && modelData.Count < dataFetchCount;

    private bool IsFromTop => loadMoreDirection == LoadMoreDirection.Top;

    /// <summary>The owner keeps the joined list as its data. No records mean that there are no more.</summary>
    public void LoadMoreDataReceived(out List<T> dataSet, List<T>? updateElements)
    {
        List<T> known = [.. modelData.Select(row => row.modelData)], added = updateElements ?? [];
        dataSet = IsFromTop ? [.. added, .. known] : [.. known, .. added];
        Vector2 place = enhancedScroller.Scroll;
        if (added.Count == 0)
        {
            _hasMoreToLoad = false;
            enhancedScroller.Reload();
            return;
        }
        // The owner's list still is the old one.
        ReloadCells(ProcessFilters(dataSet));
        if (IsFromTop) enhancedScroller.JumpTo(added.Count);
        else enhancedScroller.Scroll = place;
        _loadingNew = false;
    }

    private bool IsLoadMoreIndex(int dataIndex) => loadMoreEnabled && dataIndex == (IsFromTop ? 0 : modelData.Count);

    private int ModelIndex(int dataIndex) => loadMoreEnabled && IsFromTop ? dataIndex - 1 : dataIndex;

    private LoadMoreCellBase<T> GetLoadMoreCell()
    {
        Template template = loadMoreCellTemplate ?? throw new InvalidOperationException($"'{Object}' has no template for the row that loads more.");
        LoadMoreCellBase<T> cell = Take<LoadMoreCellBase<T>>(template, "Loading Cell");
        cell.SetState(IsAtDataLimit ? LoadMoreState.NoMoreToLoad : LoadMoreState.Loading);
        return cell;
    }

    private void ScrollerScrolled(Vector2 share)
    {
        if (_loadingNew || IsAtDataLimit || (IsFromTop ? share.Y > 0 : share.Y < 1)) return;
        _loadingNew = true;
        loadMoreEvent?.Invoke();
    }
}
