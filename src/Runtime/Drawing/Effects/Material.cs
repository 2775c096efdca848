namespace Orvane.Runtime;

/// <summary>
/// How sprites are drawn beyond their picture and color: the values that all who use it share. A sprite can have values
/// of its own beside them, and neither keeps sprites out of one batch.
/// </summary>
public sealed class Material(string name) : ValueSet
{
    public string Name { get; } = name;

    /// <summary>Light: the picture is added to what lies behind it instead of covering it.</summary>
    public bool Adds { get; set; }

    /// <summary>A material with the same values that can be changed alone.</summary>
    public Material Copy()
    {
        Material copy = new(Name) { Adds = Adds };
        copy.TakeFrom(this);
        return copy;
    }

    /// <summary>Reads a name, "adds", and any number of values: colors begin with '#'.</summary>
    internal static Material Read(TemplateNode node)
    {
        Material material = new(node.Need("name")) { Adds = node.Take("adds") == "true" };
        foreach (string name in node.Attributes.Keys)
        {
            if (node.Attributes[name].StartsWith('#'))
                material.Set(name, Values.Read(node, name, node.Attributes[name], Runtime.Color.Parse));
            else material.Set(name, Values.Read(node, name, node.Attributes[name], Values.Number));
        }
        return material;
    }
}
