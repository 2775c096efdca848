namespace Orvane.Game.Competition.Matchmaking.Inspection;

/// <summary>One thing that a battle is about: what a win brings, and what a defeat costs.</summary>
public sealed class Stake : Component
{
    private Text winText = null!, lossText = null!;

    /// <summary>Without a text nothing is at stake, and nothing is shown.</summary>
    /// <param name="loss">Null leaves its place to a long text.</param>
    /// <param name="color">Without one the text keeps the color that it has.</param>
    public void Show(string? win, int? loss = 0, Color? color = null)
    {
        Object.Active = win != null;
        winText.Value = win ?? "";
        winText.Color = color ?? winText.Color;
        lossText.Value = loss is { } lost ? (-lost).ToWholeString() : "";
    }
}
