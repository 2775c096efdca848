using System.Numerics;

namespace Orvane.Runtime;

/// <summary>Brings events to the objects that they concern.</summary>
internal sealed class PointerRoute(Stage stage)
{
    public PointerEvent Event { get; } = new();

    /// <summary>Tells with what the following events are done.</summary>
    public void Begin(PointerButton button, int clicks = 0, bool isCanceled = false)
    {
        Event.Button = button;
        Event.Clicks = clicks;
        Event.IsCanceled = isCanceled;
    }

    /// <summary>Offers an event to the target and then to each object above it, until one uses it; tells which one did.</summary>
    public SceneObject? Send(PointerMoment moment, SceneObject? target, Vector2 pixel, Vector2 delta = default)
    {
        for (SceneObject? item = Aim(moment, target, pixel, delta); item != null; item = item.Parent)
        {
            OfferEvent(item);
            if (Event.IsHandled) return item;
        }
        return null;
    }

    /// <summary>Tells each object from the first up to, but not including, the last.</summary>
    public void Tell(PointerMoment moment, SceneObject? from, SceneObject? to, Vector2 pixel)
    {
        for (SceneObject? item = Aim(moment, from, pixel, default); item != null && item != to; item = item.Parent) OfferEvent(item);
    }

    /// <summary>The lowest object that holds both.</summary>
    public static SceneObject? Common(SceneObject? one, SceneObject? other)
    {
        for (SceneObject? item = one; item != null; item = item.Parent)
            for (SceneObject? match = other; match != null; match = match.Parent)
                if (match == item) return item;
        return null;
    }

    private SceneObject? Aim(PointerMoment moment, SceneObject? target, Vector2 pixel, Vector2 delta)
    {
        if (!target.Exists()) return null;
        Event.Moment = moment;
        Event.Target = target;
        Event.Pixel = pixel;
        Event.Delta = delta;
        Event.IsHandled = false;
        return target;
    }

    private void OfferEvent(SceneObject item)
    {
        for (int i = 0; i < item.Components.Count; i++)
        {
            if (item.Components[i] is not IPointerListener listener || !item.Components[i].IsRunning) continue;
            try
            {
                listener.OnPointer(Event);
            }
            catch (Exception error) when (stage.Handles(error)) { }
        }
    }
}
