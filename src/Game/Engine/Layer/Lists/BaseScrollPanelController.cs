namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>The base of all lists: a source of records, a filter, a cell for each record and a sign for an empty list.</summary>
public abstract class BaseScrollPanelController<T> : Component
{
    protected SceneObject? emptyUi;
    protected FilterControllerBase? filterController;
    private bool _init;

    public IScrollPanelDataSource<T>? dataSource { get; set; }

    /// <summary>The list has started; before that it shows nothing.</summary>
    public bool Initialized => _init;

    /// <summary>To be called when the records have changed. False when there was nothing to show them with.</summary>
    public virtual bool SafeReloadData()
    {
        if (!_init || dataSource?.GetData(this) == null) return false;
        ReloadData();
        if (emptyUi != null) emptyUi.Active = dataSource.GetData(this) is not { Count: > 0 };
        return true;
    }

    public virtual List<T> ProcessFilters(List<T> updateElements)
    {
        if (filterController == null) return updateElements;
        filterController.FiltersChangedDelegate = ReloadData;
        return filterController.RunFilter(updateElements) ?? updateElements;
    }

    public virtual void ReloadData() => ReloadCells(ProcessFilters(dataSource?.GetData(this) ?? []));

    public virtual void ReloadCells(List<T> updateElements) { }

    public virtual void CellClicked(BaseScrollCellController host) { }

    /// <summary>The filter lets this record through.</summary>
    public bool CheckFilter(T element) => ProcessFilters([element]).Count > 0;

    protected override void Start() => _init = true;
}
