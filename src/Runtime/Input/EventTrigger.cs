namespace Orvane.Runtime;

/// <summary>
/// Calls game code for what the pointer does on its object. It stops events of every kind, also those that nobody here
/// listens to: code that wants a list around it to scroll passes the events on. Only a long press that nobody wants isn't one:
/// whoever takes their time clicks all the same.
/// </summary>
public sealed class EventTrigger : Component, IPointerListener
{
    private readonly Action<PointerEvent>?[] actions = new Action<PointerEvent>?[Enum.GetValues<PointerMoment>().Length];

    /// <summary>For templates.</summary>
    public Action<PointerEvent>? Enter { set => On(PointerMoment.Enter, value); }
    public Action<PointerEvent>? Exit { set => On(PointerMoment.Exit, value); }
    public Action<PointerEvent>? Down { set => On(PointerMoment.Down, value); }
    public Action<PointerEvent>? Up { set => On(PointerMoment.Up, value); }
    public Action<PointerEvent>? Click { set => On(PointerMoment.Click, value); }

    /// <summary>Adds a listener for one kind of event.</summary>
    public void On(PointerMoment moment, Action<PointerEvent>? action) => actions[(int)moment] += action;

    void IPointerListener.OnPointer(PointerEvent e)
    {
        e.IsHandled = e.Moment != PointerMoment.Hold || actions[(int)e.Moment] != null;
        actions[(int)e.Moment]?.Invoke(e);
    }
}
