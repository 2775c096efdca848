using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League;

/// <summary>Somebody who has joined a game of the league, and how they have fought in it.</summary>
public abstract class LeagueFighter : RegionalReply
{
    public int UserId { get; set; }
    public string? UserName { get; set; }
    public int AttackCount { get; set; }
    public int AttackWinCount { get; set; }
    public int AttackDrawCount { get; set; }
    public int DefendCount { get; set; }
    public int DefendWinCount { get; set; }
    public int DefendDrawCount { get; set; }
    public float WinRate { get; set; }

    /// <summary>1 when the captain has joined the league.</summary>
    public int Registered { get; set; }
}
