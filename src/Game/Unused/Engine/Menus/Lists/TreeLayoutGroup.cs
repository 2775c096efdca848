using Orvane.Game.Engine.Core.Collections;

namespace Orvane.Game.Engine.Menus.Lists;

/// <summary>The base of what lays out a tree level by level, such as the upgrades of a room.</summary>
public abstract class TreeLayoutGroup<T> : Component where T : GenericTree<T>
{
    /// <summary>Hears how large the tree has become.</summary>
    public Action<Vector2>? resizeContentDelegate { get; set; }

    /// <summary>Numbers the levels. Where the nodes go, derived classes decide.</summary>
    public virtual void LayoutTree(GenericTree<T> list)
    {
        list.TraverseBFS(static _ => { });
        resizeContentDelegate?.Invoke(default);
    }

    public static bool IsOdd(int value) => (value & 1) == 1;
}
