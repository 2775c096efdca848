namespace Orvane.LocalServer;

/// <summary>Leads a player to a battle that somebody else began against them.</summary>
public sealed class Defence : OvObject
{
    /// <summary>The id of the battle.</summary>
    [Wire] public int DefenceId { get; set; }
}
