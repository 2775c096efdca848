namespace Orvane.LocalServer;

/// <summary>Somebody whom a player has lent to the fleet. The ship from which they went may be gone before their day is over.</summary>
public sealed class Loan : OvObject
{
    [Wire] public int LoanId { get; set; }
    [Wire] public DateTime Date { get; set; }
    [Wire] public int CharacterDesignId { get; set; }
    [Wire] public string CharacterName { get; set; } = "";

    /// <summary>They are back, since the player has left that fleet.</summary>
    [Wire] public bool IsCalledOff { get; set; }
}
