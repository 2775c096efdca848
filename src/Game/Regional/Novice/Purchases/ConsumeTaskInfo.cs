/*
 * Holds how far the player is with the spending tasks: states by key, an empty dictionary when the
 * reply leaves them out, and the progress as text.
 */
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

public sealed class ConsumeTaskInfo : ActivityReply<ConsumeTaskInfoDesign>;

public sealed class ConsumeTaskInfoDesign
{
    public string? ServerTime { get; set; }
    public Dictionary<string, ConsumeTaskStateDesign> status { get; set; } = [];
}

public sealed class ConsumeTaskStateDesign
{
    public string? DesignId { get; set; }

    /// <summary>2 when the reward waits, 3 when the player has it.</summary>
    public int state { get; set; }

    public string? ProgressValue { get; set; }
}
