namespace Orvane.Game.Galaxy.Effects;

/// <summary>A number that rises over a room and vanishes.</summary>
public sealed class GSThreeDText : Component
{
    /// <summary>A size of 0 and a black colour leave those of the template.</summary>
    public void SetText(string msg, int fontSize, int r, int g, int b) => Pending.Note();
}
