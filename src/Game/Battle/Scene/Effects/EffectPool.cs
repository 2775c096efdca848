namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Objects of one template below a layer, which are used again and again. Those that are free are hidden.</summary>
internal sealed class EffectPool<T>(SceneObject layer, string template) where T : Component, MemoryPoolObject
{
    private readonly List<T> all = [];

    /// <summary>Makes as many unused effects as are kept.</summary>
    public void Fill()
    {
        while (all.Count < BattleEffectsController.MEMORY_POOL_SURPLUS_THRESHOLD) Make().Object.Active = false;
    }

    /// <summary>Shows an unused effect above all others.</summary>
    public T Take()
    {
        T item = all.Find(static one => one.CanReuse) ?? Make();
        item.InUse = true;
        item.Object.Active = true;
        item.Object.BringToFront();
        return item;
    }

    /// <summary>Destroys the unused effects that aren't kept.</summary>
    public void Trim()
    {
        int free = 0;
        for (int i = 0; i < all.Count; i++)
        {
            if (all[i].InUse || ++free <= BattleEffectsController.MEMORY_POOL_SURPLUS_THRESHOLD) continue;
            all[i].Object.Destroy();
            all.RemoveAt(i--);
        }
    }

    private T Make()
    {
        T item = layer.Stage.Templates.Create(template, layer).Get<T>()!;
        all.Add(item);
        return item;
    }
}
