namespace Orvane.Data;

/// <summary>What one attribute may hold.</summary>
/// <param name="Kind">One of those that tables.txt explains.</param>
/// <param name="Arguments">A table, a limit.</param>
public sealed record Field(string Name, string Kind, params string[] Arguments)
{
    public bool Required { get; init; }

    /// <summary>The enumeration, or the class of the JSON.</summary>
    public Type? Type { get; init; }
}

/// <summary>A row of a table, or an element inside such a row.</summary>
/// <param name="Classes">Each takes of the row what it knows; nearly always there is one.</param>
public sealed record Element(string Name, string? Wrapper, Type[] Classes)
{
    public IdRange[] Ids { get; private set; } = [];
    public Dictionary<string, Field> Fields { get; } = [];
    public List<Element> Children { get; } = [];

    /// <summary>Null for what is only counted.</summary>
    public string? IdName => Ids.Length == 0 ? null : Fields.ContainsKey(Name + "Id") ? Name + "Id" : "Id";

    public Element With(IdRange[] ids)
    {
        Ids = ids;
        return this;
    }
}
