/*
 * Sorts a flat list of records into numbered sections and shows one part per section, while
 * subclasses decide the count, headings and placement by overriding three methods.
 */
namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>A list whose records stand in sections, each with a heading.</summary>
public abstract class SectionScrollPanelController<T> : BaseScrollPanelController<T>
{
    public override void ReloadCells(List<T> updateElements)
    {
        ILookup<int, T> sections = updateElements.ToLookup(SectionIndexForModel);
        // An empty section keeps its heading, but a record numbered outside 0 to
        // NumberOfSections() - 1 is dropped.
        list.Show(Enumerable.Range(0, NumberOfSections())
            .Select(index => new ListPart<T>(HeaderTitleAtSectionIndex(index), [.. sections[index]])), CellClicked);
    }

    public virtual int NumberOfSections() => 0;
    public virtual string HeaderTitleAtSectionIndex(int index) => "";
    public virtual int SectionIndexForModel(T model) => 0;
}
