namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>
/// A list that can ask its owner for more records. At one end it has a line of its own; when the player comes there, the owner
/// hands more records over, or an empty list when there are no more, and keeps the joined list as its data.
/// </summary>
public abstract class EnhancedScrollPanelController<T> : BaseScrollPanelController<T>
{
    public bool loadMoreEnabled;
    public LoadMoreDirection loadMoreDirection;
    public Template? loadMoreCellTemplate;

    /// <summary>How many records a page should have; below 1 nobody knows.</summary>
    protected int dataFetchCount = -1;

    private bool isLoading, hasMoreToLoad = true;
    private int shown;

    /// <summary>Asks the owner for more records; they come through <see cref="LoadMoreDataReceived"/>.</summary>
    public Action? loadMoreEvent { get; set; }

    /// <summary>All records are there: the last page was empty, or the first one not full.</summary>
    public bool IsAtDataLimit => !hasMoreToLoad || (dataFetchCount >= 1 && Known.Count < dataFetchCount);

    /// <summary>All records, also those that the filter hides.</summary>
    private List<T> Known => dataSource?.GetData(this) ?? [];

    private bool IsFromTop => loadMoreDirection == LoadMoreDirection.Top;

    public override void ReloadCells(List<T> updateElements)
    {
        shown = updateElements.Count;
        RecordRows<T> rows = new(CellClicked);
        if (IsFromTop) AddSign(rows);
        updateElements.ForEach(rows.Add);
        if (!IsFromTop) AddSign(rows);
        list.Show(rows);
    }

    /// <summary>The owner keeps the joined list as its data. No records mean that there are no more.</summary>
    public void LoadMoreDataReceived(out List<T> dataSet, List<T>? updateElements)
    {
        List<T> added = updateElements ?? [];
        dataSet = IsFromTop ? [.. added, .. Known] : [.. Known, .. added];
        hasMoreToLoad = added.Count > 0;
        isLoading = false;
        int shownBefore = shown;
        ReloadCells(ProcessFilters(dataSet));
        if (IsFromTop && hasMoreToLoad) list.JumpTo(shown - shownBefore);
    }

    protected override void Start()
    {
        base.Start();
        if (loadMoreEnabled) list.Changed += AskForMore;
    }

    private void AddSign(RecordRows<T> rows)
    {
        if (!loadMoreEnabled || shown == 0) return;
        Template template = loadMoreCellTemplate
            ?? throw new InvalidOperationException($"'{Object}' has no template for the line that loads more.");
        rows.AddLine(template,
            line => line.Get<LoadMoreCellBase>()!.SetState(IsAtDataLimit ? LoadMoreState.NoMoreToLoad : LoadMoreState.Loading));
    }

    private void AskForMore(Vector2 share)
    {
        if (isLoading || IsAtDataLimit || (IsFromTop ? share.Y > 0 : share.Y < 1)) return;
        isLoading = true;
        loadMoreEvent?.Invoke();
    }
}
