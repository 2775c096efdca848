namespace Orvane.Game.Competition.Matchmaking;

/// <summary>What the screen that begins a search or an inspection leaves for the scene that does it.</summary>
internal sealed record MatchRequest
{
    public int InspectedUserId { get; set; }
    public int BattleMarkerId { get; set; }
    public bool IsInspectingStarbase { get; set; }
    public bool IsTournamentMatching { get; set; }
}
