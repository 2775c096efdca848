namespace Orvane.LocalServer;

/// <summary>Since when a player has been at a task. Tasks come again, and then they begin anew.</summary>
public sealed class TaskRound : OvObject
{
    /// <summary>The id of the task.</summary>
    [Wire] public int TaskRoundId { get; set; }

    [Wire] public DateTime Begin { get; set; }
}
