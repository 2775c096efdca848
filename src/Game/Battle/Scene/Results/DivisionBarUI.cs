namespace Orvane.Game.Battle.Scene.Results;

/// <summary>A bar with a mark at each step.</summary>
public sealed class DivisionBarUI : Component
{
    public float Point { get; set; }
    public float MAXPoints { get; set; } = 100;

    public void SetColor(Color newColor) => Pending.Note();

    protected override void OnEnable() => Pending.Note();
}
