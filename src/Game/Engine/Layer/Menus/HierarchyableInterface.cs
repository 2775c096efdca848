namespace Orvane.Game.Engine.Layer.Menus;

/// <summary>Something that can stand in the stack of what is open.</summary>
public interface HierarchyableInterface
{
    bool IsFocused { get; set; }
    void RemovedFromHierarchy();
    bool IsValid();
}
