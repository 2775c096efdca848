namespace Orvane.LocalServer;

/// <summary>How many battles a player has lost without winning one.</summary>
public sealed class DefeatRow : OvObject
{
    [Wire] public int DefeatRowId { get; set; }
    [Wire] public int Defeats { get; set; }
    [Wire] public int LastBattleId { get; set; }

    /// <summary>The keys of the offers that have been shown, with commas between them.</summary>
    [Wire] public string SeenOffers { get; set; } = "";
}
