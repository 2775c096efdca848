namespace Orvane.Game.Competition.Leagues;

/// <summary>The day's battles of the highest league.</summary>
public sealed class LegendaryPvPMenuPanel : MenuPanel
{
    /// <summary>Starts an ordinary battle against a player instead.</summary>
    public Action? pvpAction { get; set; }
}
