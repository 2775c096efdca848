namespace Orvane.Runtime;

/// <summary>
/// A component that hears of keys after all updates of the frame, so that code which asks the keyboard there comes first.
/// </summary>
public interface IKeyListener
{
    /// <summary>True when the key was used; nothing below then gets it.</summary>
    bool OnKey(Key key);
}
