namespace Orvane.Runtime;

/// <summary>Children side by side, from left to right.</summary>
public sealed class Row : Line
{
    public Row() : base(0) => Align = new(0, 0.5f);
}
