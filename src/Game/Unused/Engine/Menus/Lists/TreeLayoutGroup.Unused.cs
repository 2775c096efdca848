namespace Orvane.Game.Engine.Menus.Lists;

public abstract partial class TreeLayoutGroup<T>
{
    /// <summary>Numbers the levels. Where the nodes go, derived classes decide.</summary>
    public virtual void LayoutTree(GenericTree<T> list)
    {
        list.TraverseBFS(static _ => { });
        resizeContentDelegate?.Invoke(default);
    }

    public static bool IsOdd(int value) => (value & 1) == 1;
}
