namespace Orvane.LocalServer;

/// <summary>
/// The last fight of a player for an arena. Only one at a time fights there, and afterwards the arena has some minutes of rest.
/// </summary>
public sealed class ArenaFight : OvObject
{
    private static readonly TimeSpan longest = TimeSpan.FromMinutes(10);

    /// <summary>The number of the arena.</summary>
    [Wire] public int ArenaFightId { get; set; }

    /// <summary>The player who has come for the arena.</summary>
    [Wire] public int UserId { get; set; }

    [Wire] public DateTime Begin { get; set; }

    /// <summary>Before the beginning while they fight.</summary>
    [Wire] public DateTime End { get; set; }

    public bool IsUnderWay(DateTime now) => End < Begin && now < Begin + longest;
}
