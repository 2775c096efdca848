namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>The base of lists that ask an owner for their records: with a filter, and a sign for an empty list.</summary>
public abstract partial class BaseScrollPanelController<T> : Component
{
    protected ScrollList list = null!;
    protected SceneObject? emptyUi;
    protected FilterControllerBase? filterController;

    public IScrollPanelDataSource<T>? dataSource { get; set; }

    /// <summary>The list has started; before that it shows nothing.</summary>
    public bool Initialized { get; private set; }

    /// <summary>Call it when the records have changed. False when there was nothing to show them with.</summary>
    public virtual bool SafeReloadData()
    {
        if (!Initialized || dataSource?.GetData(this) is not { } records) return false;
        ReloadData();
        emptyUi?.Active = records.Count == 0;
        return true;
    }

    public virtual List<T> ProcessFilters(List<T> updateElements)
    {
        if (filterController == null) return updateElements;
        filterController.FiltersChangedDelegate = ReloadData;
        return filterController.RunFilter(updateElements) ?? updateElements;
    }

    public virtual void ReloadData() => ReloadCells(ProcessFilters(dataSource?.GetData(this) ?? []));

    public virtual void ReloadCells(List<T> updateElements) => list.Show(updateElements, CellClicked);

    public virtual void CellClicked(T record) { }

    protected override void Start() => Initialized = true;
}
