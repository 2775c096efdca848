namespace Orvane.Game.Galaxy.Effects;

/// <summary>A text whose dots run while the player waits.</summary>
public sealed class GSAnimateText : Component
{
    /// <summary>What runs at the end of the text.</summary>
    public string AnimateString = "";

    public void StartAnimate() => Pending.Note();
    public void StopAnimate() => Pending.Note();
}
