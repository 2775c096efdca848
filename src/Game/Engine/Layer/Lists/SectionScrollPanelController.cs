/*
 * Spreads the cells of a list over containers, one for each section. ReloadCells clears the old
 * state, makes all sections and then moves each record's cell into the one that
 * SectionIndexForModel names. Subclasses must override NumberOfSections, because with its default
 * of 0 no cell finds a section and all are hidden.
 */
namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A list whose cells stand in sections, each with a header. Every reload makes all of it anew.</summary>
public abstract class SectionScrollPanelController<T> : BasicScrollPanelController<T>
{
    protected ListHeaderControllerBase? listHeaderController;
    protected Template sectionContainerTemplate = null!;
    protected HeaderType headerType;

    /// <summary>The sections of the last reload.</summary>
    protected List<SceneObject> sectionContainers = [];

    /// <summary>For the sections' layouts; without any the templates' own counts, as with <see cref="space"/>.</summary>
    protected Insets padding;

    protected Vector2 space;

    /// <summary>
    /// Keeps the warning to one for each list, however many records or reloads lack a section.
    /// </summary>
    private bool hasReported;

    public bool IsPaddingChanged => !padding.IsNone;

    public override void ReloadCells(List<T> updateElements)
    {
        ClearAllCells();
        listHeaderController?.ClearHeaders();
        sectionContainers.Clear();
        // All sections must stand before the first cell is made, as cells are placed by position
        // in sectionContainers.
        for (int i = 0; i < NumberOfSections(); i++) AddSection(i);
        foreach (T record in updateElements)
            if (AddCell(record, false, true) is { } cell) MoveToSection(cell, SectionIndexForModel(record));
    }

    public virtual int NumberOfSections() => 0;
    public virtual string HeaderTitleAtSectionIndex(int index) => "";
    public virtual int SectionIndexForModel(T model) => 0;

    /// <summary>Called for each header that is made.</summary>
    public virtual void ExtraActionForEachHeader(ListHeader listHeader, int index) { }

    /// <summary>For sections that are grids.</summary>
    public virtual Vector2 CellSize() => new(92, 132.5f);

    public virtual SceneObject? AddExtraCellForSectionContainer(int index) => index < sectionContainers.Count ? sectionContainers[index] : null;

    private void AddSection(int index)
    {
        listHeaderController?.AddHeader(-1, index, HeaderTitleAtSectionIndex(index), null, headerType, ExtraActionForEachHeader);
        SceneObject section = sectionContainerTemplate.Create(contentContainer);
        if (IsPaddingChanged && section.Get<IPadded>() is { } layout) layout.Padding = padding;
        if (section.Get<Tiles>() is { } grid)
        {
            grid.Tile = CellSize();
            if (space != default) grid.Gap = space;
        }
        // A column has one gap only and takes it from X, while a grid uses both parts of the
        // space.
        if (space != default && section.Get<Column>() is { } column) column.Gap = space.X;
        sectionContainers.Add(section);
    }

    /// <summary>
    /// An index outside the list, such as 3 with three sections, hides the cell instead of
    /// throwing.
    /// </summary>
    private void MoveToSection(SceneObject cell, int index)
    {
        if (index >= 0 && index < sectionContainers.Count)
        {
            cell.MoveTo(sectionContainers[index], keepsWorldPlace: true);
            return;
        }
        cell.Active = false;
        if (!hasReported) Stage.Run.Log.Warning($"'{Object}' has no section {index}, so what belongs there is not shown.");
        hasReported = true;
    }
}
