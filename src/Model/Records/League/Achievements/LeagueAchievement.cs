using Orvane.Model.Records.Regional;

namespace Orvane.Model.Records.League.Achievements;

/// <summary>A reward of the league for battles or wins. It can also be a reply of its own.</summary>
public abstract class LeagueAchievement : RewardRecord, IRegionalReply
{
    public const int Waiting = 1, Taken = 2;

    public int State { get; set; }
    public int errorCode { get; set; }
    public string? errorMessage { get; set; }
}
