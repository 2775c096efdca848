namespace Orvane.Game.Engine.Core.Collections;

/// <summary>A node with its children. T is the class of the nodes itself.</summary>
public abstract class GenericTree<T> where T : GenericTree<T>
{
    public List<T> children { get; } = [];

    /// <summary>Written by the walks, as the parent is. Where a walk begins it is 0.</summary>
    public int depth { get; set; }

    public T? parent { get; set; }
    public bool parentChildLink { get; set; } = true;

    /// <summary>What shows the node.</summary>
    public SceneObject? nodeSceneObject { get; set; }

    public void AddChild(T newChild) => children.Add(newChild);

    /// <summary>Each node before its children.</summary>
    public void TraverseDFS(Action<T> visitor) => TraverseDFS(0, visitor);

    private void TraverseDFS(int level, Action<T> visitor)
    {
        depth = level;
        visitor((T)this);
        foreach (T child in children)
        {
            child.parent = (T)this;
            child.TraverseDFS(level + 1, visitor);
        }
    }

    /// <summary>Level by level.</summary>
    public void TraverseBFS(Action<T> visitor)
    {
        Queue<(T Node, int Level)> waiting = new([((T)this, 0)]);
        while (waiting.TryDequeue(out (T Node, int Level) next))
        {
            foreach (T child in next.Node.children)
            {
                child.parent = next.Node;
                waiting.Enqueue((child, next.Level + 1));
            }
            next.Node.depth = next.Level;
            visitor(next.Node);
        }
    }
}
