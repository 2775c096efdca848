namespace Orvane.LocalServer;

/// <summary>Since when a player has been at a task. Tasks come again, and then they begin anew.</summary>
public sealed class TaskRound : OvObject
{
    /// <summary>The id of the task.</summary>
    [Wire] public int TaskRoundId { get; set; }

    [Wire] public DateTime Begin { get; set; }

    /// <summary>An earlier turn for which it counts, too: the clock is behind, or had run ahead.</summary>
    [Wire] public DateTime Earlier { get; set; }

    /// <summary>When the clock was put back from that turn. If it comes there again before, it had run ahead.</summary>
    [Wire] public DateTime LeftDate { get; set; }

    /// <summary>For which turn it counts while the one that began then is running.</summary>
    public DateTime At(DateTime turn, DateTime now) => (Begin > turn || now < LeftDate) && Earlier != default ? Earlier : Begin;
}
