namespace Orvane.Game.Engine.Media.States;

/// <summary>The base of what has more than two looks, by number.</summary>
public abstract class MultiUIStateController : Component
{
    public virtual void UpdateUIState(int index, bool forceUpdate) { }
}
