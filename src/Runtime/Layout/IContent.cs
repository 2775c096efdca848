namespace Orvane.Runtime;

/// <summary>A component that knows how much room its object needs.</summary>
public interface IContent
{
    /// <summary>The axis along which more content takes more room: 0 for rows, 1 for columns and texts, null for pictures.</summary>
    int? Flow { get; }

    /// <summary>Heights are asked for when the width stands.</summary>
    Wish Measure(int axis);
}
