using Orvane.Game.Regional.LiveOps.Tables;

namespace Orvane.Game.Regional.Novice.Week.Tables;

/// <summary>The tasks of each of the seven days.</summary>
public sealed class NoviceTaskData : ActivityTable<NoviceTaskDesign>;

public sealed class NoviceTaskDesign : ActivityTask
{
    public string? Reg7TaskDesignID { get; set; }
    public override int Number => Reg7TaskDesignID.ToNumber();
    public string? day { get; set; }
    public string? RewardExp { get; set; }
    public string? RewardCoins { get; set; }
    public string? Name { get; set; }
}

public sealed class NoviceTaskInfo : ActivityReply<NoviceTaskInfoMsg>;

public sealed class NoviceTaskInfoMsg
{
    public string? ServerTime { get; set; }
    public NoviceUserInfo? Info { get; set; }
    public Dictionary<string, NoviceTaskInfoDesign> status { get; set; } = [];
}

public sealed class NoviceTaskInfoDesign
{
    public string? ThemeTaskDesignID { get; set; }
    public string? ProgressValue { get; set; }

    /// <summary>1 when the reward waits, 2 before, 3 when the player has it.</summary>
    public string? state { get; set; }
}
