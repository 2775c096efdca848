namespace Orvane.LocalServer;

/// <summary>What the players here have done for a task of all captains, since it began.</summary>
public sealed class GlobalDeeds : OvObject
{
    /// <summary>The id of the task.</summary>
    [Wire] public int GlobalDeedsId { get; set; }

    [Wire] public DateTime Begin { get; set; }
    [Wire] public int Count { get; set; }
}
