namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A list with a cell for each record. Cells that are not needed stay hidden at the end, for the next longer list.</summary>
public abstract class BasicScrollPanelController<T> : BaseScrollPanelController<T>
{
    protected Template cellTemplate = null!;
    protected SceneObject contentContainer = null!;
    protected List<SceneObject> allCells = [];

    public override void ReloadCells(List<T> updateElements) => Pending.Note();

    /// <summary>Called for each cell during a reload.</summary>
    public virtual void OnCellUpdated(SceneObject cellView, T element) { }

    /// <summary>None when the filter keeps the record out.</summary>
    public virtual SceneObject? AddCell(T newElement, bool checkFilters, bool shouldRecycle) => Pending.Noted<SceneObject?>(null);

    public void ClearAllCells() => Pending.Note();
    public void HideAllCells() => HideExtraCells(0);

    public void HideExtraCells(int visibleCount)
    {
        for (int i = visibleCount; i < allCells.Count; i++) allCells[i].Active = false;
    }
}
