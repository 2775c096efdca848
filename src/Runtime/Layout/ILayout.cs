namespace Orvane.Runtime;

/// <summary>A component that places the objects below its own, once along the width and then along the height.</summary>
public interface ILayout
{
    /// <summary>The own object has its length along the axis by now: 0 is the width, 1 the height.</summary>
    void Arrange(int axis);
}
