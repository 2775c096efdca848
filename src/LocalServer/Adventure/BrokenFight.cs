namespace Orvane.LocalServer;

/// <summary>A fight of crew that broke off with the game, and was given back. That happens once a day for each mission.</summary>
public sealed class BrokenFight : OvObject
{
    [Wire] public int BrokenFightId { get; set; }
    [Wire] public int MissionDesignId { get; set; }
    [Wire] public DateTime Date { get; set; }
}
