namespace Orvane.Game.Competition.Matchmaking;

/// <summary>What stands at the galaxy map's button for battles against players.</summary>
public sealed class PvPButtonPanel : Component
{
    public void ShowDefaultPanel() => Pending.Note();
    public void ShowLegendaryLeaguePanel() => Pending.Note();

    /// <summary>What a search costs now.</summary>
    public void UpdatePvPCostPanel() => Pending.Note();
}
