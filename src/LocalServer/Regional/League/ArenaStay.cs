namespace Orvane.LocalServer;

/// <summary>The time for which a player has held an arena. Those of made-up captains follow from the date.</summary>
public sealed class ArenaStay : OvObject
{
    [Wire] public int ArenaStayId { get; set; }
    [Wire] public int Season { get; set; }
    [Wire] public int ArenaId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public DateTime Begin { get; set; }

    /// <summary>
    /// Still to come while they hold it. An arena wants to be looked after: whoever stays away for too long has left it.
    /// </summary>
    [Wire] public DateTime End { get; set; }

    /// <summary>Nobody has taken the arena from them, so somebody has to tell them when it is left.</summary>
    [Wire] public bool IsKept { get; set; }

    /// <summary>The honor that was won in the fight with which the stay began.</summary>
    [Wire] public int Honor { get; set; }

    public bool Covers(DateTime moment) => Begin <= moment && moment < End;
}
