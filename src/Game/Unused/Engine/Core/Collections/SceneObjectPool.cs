namespace Orvane.Game.Engine.Core.Collections;

/// <summary>Keeps the rows that scrolled away for those that come into view.</summary>
public sealed class SceneObjectPool<T>(SceneObject parentObject) : IDisposable where T : Component, IPoolItem
{
    private readonly List<T> _itemsList = [];
    private readonly SceneObject _poolRoot = MakeRoot(parentObject);

    /// <summary>How many wait for use.</summary>
    public int Count => _itemsList.Count;

    public void Return(T item)
    {
        // Given back twice, one row would be handed to two users.
        if (_itemsList.Contains(item)) return;
        item.Object.Active = false;
        item.Object.MoveTo(_poolRoot);
        item.Box.Position = default;
        item.Box.Rotation = 0;
        _itemsList.Add(item);
    }

    /// <summary>Destroys the objects that wait for use. Whoever has one in use keeps it.</summary>
    public void Dispose()
    {
        foreach (T item in _itemsList)
            if (item.Exists()) item.Object.Destroy();
        _itemsList.Clear();
        if (_poolRoot.Exists()) _poolRoot.Destroy();
    }

    /// <summary>Hidden, because a layout around the pool would leave a place for it.</summary>
    private static SceneObject MakeRoot(SceneObject parent)
    {
        SceneObject root = parent.Stage.Create("pool", parent);
        root.Active = false;
        return root;
    }

    /// <summary>The first that came back of those made from the template, or a new one.</summary>
    public T GetNext(Template template)
    {
        int index = _itemsList.FindIndex(item => item.ItemIdentifier == template.Name);
        if (index < 0)
        {
            T made = template.Create<T>(parentObject);
            made.ItemIdentifier = template.Name;
            return made;
        }
        T next = _itemsList[index];
        _itemsList.RemoveAt(index);
        next.Object.MoveTo(parentObject);
        next.Object.Active = true;
        return next;
    }
}
