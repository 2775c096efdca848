namespace Orvane.Game.Engine.Menus;

/// <summary>A component that can lie on the stack of open menus: panels, and things in the scene that act like one.</summary>
public interface HierarchyableInterface
{
    /// <summary>True for the topmost only; the stack writes it.</summary>
    bool isFocused { get; set; }

    void RemovedFromHierarchy();
    bool IsValid();
}
