namespace Orvane.Game.Visuals.Effects;

/// <summary>The rings that show how far something reaches.</summary>
public sealed class CircleTarget : Component
{
    public void SetColor(Color color) => Pending.Note();
}
