using Orvane.Game.Engine.Layer.Extensions;

namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A list with a cell for each record. Cells that are not needed stay hidden at the end, for the next longer list.</summary>
public abstract class BasicScrollPanelController<T> : BaseScrollPanelController<T>
{
    protected Template cellTemplate = null!;
    protected SceneObject contentContainer = null!;
    protected List<SceneObject> allCells = [];

    public override void ReloadCells(List<T> updateElements)
    {
        HideExtraCells(updateElements.Count);
        for (int i = 0; i < updateElements.Count; i++)
        {
            SceneObject cell = i < allCells.Count ? allCells[i] : MakeCell();
            cell.Active = true;
            OnCellUpdated(cell, updateElements[i]);
            Fill(cell, updateElements[i], i).interactable = true;
        }
    }

    /// <summary>Called for each cell during a reload.</summary>
    public virtual void OnCellUpdated(SceneObject cellView, T element) { }

    /// <summary>None when the filter keeps the record out.</summary>
    public virtual SceneObject? AddCell(T newElement, bool checkFilters, bool shouldRecycle)
    {
        if (checkFilters && !CheckFilter(newElement)) return null;
        SceneObject cell = (shouldRecycle ? allCells.FindLast(cell => !cell.Active) : null) ?? MakeCell();
        Fill(cell, newElement, allCells.Count - 1);
        cell.Active = true;
        return cell;
    }

    public void ClearAllCells()
    {
        contentContainer.DestroyChildSceneObjects();
        allCells.Clear();
    }

    public void HideAllCells() => HideExtraCells(0);

    public void HideExtraCells(int visibleCount)
    {
        for (int i = visibleCount; i < allCells.Count; i++) allCells[i].Active = false;
    }

    private SceneObject MakeCell()
    {
        SceneObject cell = cellTemplate.Create(contentContainer);
        allCells.Add(cell);
        return cell;
    }

    private BaseScrollCellController Fill(SceneObject cell, T record, int index)
    {
        BaseScrollCellController controller = cell.Get<BaseScrollCellController>()
            ?? throw new InvalidOperationException($"'{cellTemplate.Name}' is no cell of a list.");
        controller.ClickedDelegate = CellClicked;
        controller.UpdateCell(record, index);
        return controller;
    }
}
