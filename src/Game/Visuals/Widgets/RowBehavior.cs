namespace Orvane.Game.Visuals.Widgets;

/// <summary>The reel that spins until it stops on a prize.</summary>
public sealed class RowBehavior : Component
{
    /// <summary>Where it stops; 0 is the last.</summary>
    public int forceItemIndex;

    public Action? endAction;

    public void Open()
    {
        Pending.Note();
        endAction?.Invoke();
    }
}
