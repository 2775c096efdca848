namespace Orvane.Game.Engine.Layer.Lists;

/// <summary>A list whose cells stand in sections, each with a header.</summary>
public abstract class SectionScrollPanelController<T> : BasicScrollPanelController<T>
{
    protected Template sectionContainerTemplate = null!;

    /// <summary>The sections of the last reload.</summary>
    protected List<SceneObject> sectionContainers = [];

    public override void ReloadCells(List<T> updateElements) => Pending.Note();

    public virtual int NumberOfSections() => 0;
    public virtual string HeaderTitleAtSectionIndex(int index) => "";
    public virtual int SectionIndexForModel(T model) => 0;
    public virtual Vector2 CellSize() => new(92, 132.5f);
    public virtual SceneObject? AddExtraCellForSectionContainer(int index) => index < sectionContainers.Count ? sectionContainers[index] : null;
}
