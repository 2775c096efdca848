/*
 * Registers a click handler in Start that looks up ClickCallback at each click, so the callback
 * can be set or replaced later.
 */
namespace Orvane.Game.Engine.Menus.Input;

/// <summary>Makes any object answer to a click.</summary>
public sealed class SensorBehaviour : Component
{
    public Action? ClickCallback { private get; set; }

    protected override void Start() => Object.GetOrAdd<EventTrigger>().On(PointerMoment.Click, _ => ClickCallback?.Invoke());

    protected override void OnDestroy() => ClickCallback = null;
}
