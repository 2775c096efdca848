namespace Orvane.Runtime;

/// <summary>Children one below the other.</summary>
public sealed class Column : Line
{
    public Column() : base(1) => Align = new(0, 1);
}
