/*
 * Keeps numbers, colors and textures in one flat list of entries under integer ids. The overloads
 * that take a name get its id from ValueNames and pass on to those that take an id. Setting
 * replaces the entry with the same id, and reading an absent one gives zeros or null.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Orvane.Runtime;

/// <summary>Numbers, colors and textures by name, for the effects of a sprite.</summary>
public class ValueSet
{
    private readonly List<Entry> entries = [];

    /// <summary>
    /// A view of the list's own memory, so don't add or remove entries while holding it.
    /// </summary>
    internal ReadOnlySpan<Entry> Entries => CollectionsMarshal.AsSpan(entries);

    public void Set(string name, float value) => Set(ValueNames.IdOf(name), value);
    public void Set(string name, Color value) => Set(ValueNames.IdOf(name), value);
    public void Set(string name, Texture? value) => Set(ValueNames.IdOf(name), value);

    /// <summary>
    /// The number sits in X alone: 0.5 read back as a color is (0.5, 0, 0, 0).
    /// </summary>
    public void Set(int id, float value) => Put(new(id, new(value, 0, 0, 0), null));
    public void Set(int id, Color value) => Put(new(id, new(value.R, value.G, value.B, value.A), null));
    public void Set(int id, Texture? value) => Put(new(id, default, value));

    /// <summary>
    /// Also true for a texture set to null, which still has an entry.
    /// </summary>
    public bool Has(int id) => IndexOf(id) >= 0;

    /// <summary>0 when the value was never set.</summary>
    public float Number(int id) => Find(id).Value.X;

    public Color Color(int id)
    {
        Vector4 value = Find(id).Value;
        return new(value.X, value.Y, value.Z, value.W);
    }

    public Texture? Texture(int id) => Find(id).Texture;

    public void Clear() => entries.Clear();

    /// <summary>
    /// Appends without comparing ids; where both sets hold one, Find returns the entry that was
    /// here first.
    /// </summary>
    private protected void TakeFrom(ValueSet other) => entries.AddRange(other.entries);

    private void Put(in Entry entry)
    {
        int index = IndexOf(entry.Id);
        if (index < 0) entries.Add(entry);
        else entries[index] = entry;
    }

    private Entry Find(int id) => IndexOf(id) is >= 0 and var index ? entries[index] : default;

    private int IndexOf(int id)
    {
        // A handful of values: walking them is faster than any table.
        for (int i = 0; i < entries.Count; i++)
            if (entries[i].Id == id) return i;
        return -1;
    }

    internal readonly record struct Entry(int Id, Vector4 Value, Texture? Texture);
}
