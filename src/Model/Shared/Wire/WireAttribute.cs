namespace Orvane.Model.Shared.Wire;

/// <summary>Marks a record class with its element name, or a property that travels with its record. See <see cref="OvObject"/>.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Property, Inherited = false)]
public sealed class WireAttribute(string? name = null) : Attribute
{
    /// <summary>The name on the wire and in saved games. None given: the class's own without "Ov", or the property's.</summary>
    public string? Name { get; } = name;

    /// <summary>What an enumeration takes from a text that names no member. None given: the member of value 0.</summary>
    public object? Else { get; set; }

    /// <summary>An enumeration text that names no member fails the whole record.</summary>
    public bool Strict { get; set; }

    /// <summary>Blanks in an enumeration text are dropped before it is matched.</summary>
    public bool DropBlanks { get; set; }

    /// <summary>How a date is written.</summary>
    public DateForm Date { get; set; }

    /// <summary>The value travels as a child element, not as an attribute. Records always do.</summary>
    public bool Element { get; set; }
}
