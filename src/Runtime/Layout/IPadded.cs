namespace Orvane.Runtime;

/// <summary>A layout that keeps the objects it places away from its own edges.</summary>
public interface IPadded
{
    Insets Padding { get; set; }
}
