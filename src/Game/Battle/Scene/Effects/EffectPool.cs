using Orvane.Game.Visuals.Core;

namespace Orvane.Game.Battle.Scene.Effects;

/// <summary>Objects of one template below a layer, which are used again and again. Those that are free are hidden.</summary>
internal sealed class EffectPool<T>(SceneObject layer, string template) where T : Component, MemoryPoolObject
{
    private readonly List<T> all = [];

    /// <summary>Shown, above all others.</summary>
    public T Take()
    {
        T? item = all.Find(static one => one.CanReuse);
        if (item == null)
        {
            item = layer.Stage.Templates.Create(template, layer).Get<T>()!;
            all.Add(item);
        }
        item.InUse = true;
        item.Object.Active = true;
        item.Object.BringToFront();
        return item;
    }

    /// <summary>Only so many wait for their next use.</summary>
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

    public void Clear()
    {
        foreach (T item in all) item.Object.Destroy();
        all.Clear();
    }
}
