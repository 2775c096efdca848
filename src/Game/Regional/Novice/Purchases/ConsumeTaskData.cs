using System.Text.Json.Serialization;
using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>What players get for ridudiv that they spend.</summary>
public sealed class ConsumeTaskData : ActivityTable<ConsumeTaskDesign>;

public sealed class ConsumeTaskDesign : ActivityEntry
{
    public string? ConsumeTaskDesignID { get; set; }
    public string? TaskDesignID { get; set; }
    public string? AvailableFrom { get; set; }
    public string? AvailableTo { get; set; }
    public string? round { get; set; }

    [JsonIgnore] public DateTime _fromDate => ActivityDate.Parse(AvailableFrom);
    [JsonIgnore] public DateTime _toDate => ActivityDate.Parse(AvailableTo);
}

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
