namespace Orvane.Runtime;

/// <summary>Marks the content of a list, whose rows get their places and lengths from the list itself.</summary>
internal sealed class PlacedByList : Component, ILayout
{
    void ILayout.Arrange(int axis) { }
}
