namespace Orvane.LocalServer;

/// <summary>Leads a player to a battle that somebody else began against them.</summary>
public sealed class Defence : OvObject
{
    /// <summary>The battle's.</summary>
    [Wire] public int DefenceId { get; set; }
}
