/*
 * Visits a tree breadth first with a queue, setting each node's parent and depth on the way.
 */
namespace Orvane.Game.Engine.Core.Collections;

public abstract partial class GenericTree<T>
{
    /// <summary>Level by level.</summary>
    public void TraverseBFS(Action<T> visitor)
    {
        // Depth counts from this node, so it becomes 0 even when it sits inside a larger tree.
        Queue<(T Node, int Level)> waiting = new([((T)this, 0)]);
        while (waiting.TryDequeue(out (T Node, int Level) next))
        {
            foreach (T child in next.Node.children)
            {
                child.parent = next.Node;
                waiting.Enqueue((child, next.Level + 1));
            }
            // The children are already queued, so a visitor that changes them doesn't alter who is
            // visited.
            next.Node.depth = next.Level;
            visitor(next.Node);
        }
    }
}
