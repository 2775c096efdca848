namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>The base of what lays out a tree level by level, such as the upgrades of a room.</summary>
public abstract partial class TreeLayoutGroup<T> : Component where T : GenericTree<T>
{
    /// <summary>Hears how large the tree has become.</summary>
    public Action<Vector2>? resizeContentDelegate { get; set; }
}
