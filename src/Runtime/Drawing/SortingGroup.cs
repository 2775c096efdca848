namespace Orvane.Runtime;

/// <summary>
/// Sorts what is below its object among itself, and all of it as one thing among the rest of the world. It is drawn as one
/// figure, too, in the world and on canvases: outlines of its parts lie below them all.
/// </summary>
public sealed class SortingGroup : Component
{
    public string SortingLayer { get; set; } = SortingLayers.Default;
    public int Order { get; set; }
}
