namespace Orvane.Runtime;

/// <summary>
/// Calls game code for what the pointer does on its object. It stops events of every kind, also those that nobody here
/// listens to: code that wants a list around it to scroll passes the events on.
/// </summary>
public sealed class EventTrigger : Component, IPointerListener
{
    private readonly Action<PointerEvent>?[] actions = new Action<PointerEvent>?[Enum.GetValues<PointerMoment>().Length];

    /// <summary>For templates, which name a method without arguments.</summary>
    public Action? Enter { set => Bind(PointerMoment.Enter, value); }
    public Action? Exit { set => Bind(PointerMoment.Exit, value); }
    public Action? Down { set => Bind(PointerMoment.Down, value); }
    public Action? Up { set => Bind(PointerMoment.Up, value); }
    public Action? Click { set => Bind(PointerMoment.Click, value); }

    /// <summary>Adds a listener for one kind of event.</summary>
    public void On(PointerMoment moment, Action<PointerEvent> action) => actions[(int)moment] += action;

    void IPointerListener.OnPointer(PointerEvent e)
    {
        e.IsHandled = true;
        actions[(int)e.Moment]?.Invoke(e);
    }

    private void Bind(PointerMoment moment, Action? action)
    {
        if (action != null) On(moment, _ => action());
    }
}
