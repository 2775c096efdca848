namespace Orvane.Model.Shared.Wire;

/// <summary>Marks a list of records that travels with its record: one child element for each item.</summary>
[AttributeUsage(AttributeTargets.Property, Inherited = false)]
public sealed class WireListAttribute : Attribute
{
    /// <summary>Items stand directly in the record's element, under their own class's element name.</summary>
    public WireListAttribute() { }

    /// <param name="wrapper">The element around the items; null when they stand directly in the record's element.</param>
    /// <param name="item">The element of each item.</param>
    public WireListAttribute(string? wrapper, string item)
    {
        Wrapper = wrapper;
        Item = item;
    }

    public string? Wrapper { get; }

    public string? Item { get; }
}
