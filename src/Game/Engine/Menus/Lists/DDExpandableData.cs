/*
 * Holds a record together with its row's open state, its two sizes, and the easing and times for
 * changing between them.
 */
namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>A record whose row opens and closes.</summary>
public sealed class DDExpandableData<T>
{
    public T? coreData { get; set; }
    public bool isExpanded { get; set; }
    public float collapsedSize { get; set; }
    public float expandedSize { get; set; }
    public Ease tweenType { get; set; }
    public float tweenTimeExpand { get; set; }
    public float tweenTimeCollapse { get; set; }
}
