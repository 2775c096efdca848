namespace Orvane.Game.SeasonPass;

/// <summary>Introduces a new season.</summary>
public sealed class BPIntroMenuPanel : MenuPanel
{
    private static readonly PerRun<Action?> closed = new();

    /// <summary>Runs when it closes.</summary>
    public static Action? closeAction { get => closed.Value; set => closed.Value = value; }
}
