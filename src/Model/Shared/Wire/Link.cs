namespace Orvane.Model.Shared.Wire;

/// <summary>
/// A record's link to another one: what was found, and the id that it was found for. Looked up again when the id changed
/// or nothing was found. Keep it in a field that isn't readonly:
/// <code>
/// private Link&lt;SpriteDesign&gt; sprite;
/// public SpriteDesign? Sprite => sprite.Get(SpriteId);
/// </code>
/// </summary>
[NoSync]
public struct Link<T> where T : OvObject, new()
{
    private T? found;
    private int foundFor;

    public T? Get(int id) => found is not null && foundFor == id ? found : Find(id);

    /// <summary>For what isn't found by class and id alone, such as an item of the record's own ship.</summary>
    public T? Get(int id, Func<int, T?> lookup)
    {
        if (found is null || foundFor != id) Set(id, lookup(id));
        return found;
    }

    public void Set(int id, T? value)
    {
        foundFor = id;
        found = value;
    }

    private T? Find(int id)
    {
        // Whatever has no id has no record either, and many are asked for in each frame of a battle.
        if (id != 0) Set(id, Lookups.Current.Find<T>(id));
        else found = null;
        return found;
    }
}
