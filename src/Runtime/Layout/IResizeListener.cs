namespace Orvane.Runtime;

/// <summary>
/// A component on a canvas that wants to know when its object has become larger or smaller, once for all changes since the
/// last time. What it changes in turn is laid out before anything is seen.
/// </summary>
public interface IResizeListener
{
    void OnResize();
}
