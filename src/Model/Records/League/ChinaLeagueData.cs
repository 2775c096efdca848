using Orvane.Model.Records.Regional;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Records.League;

/// <summary>The game for a place in the ranks.</summary>
[Wire("LeagueGame")]
public sealed partial class ChinaLeagueData : ChinaLeagueDataBase
{
    private Parsed<OvResourceGroup[]> first = new(""), second = new(""), third = new("");

    // The pool of prizes grows by so much every so many seconds, up to its maximum, between two seconds of the day.
    [Wire] public int TotalPoolRidudivBase { get; set; }
    [Wire] public int TotalPoolRidudivAdd { get; set; }
    [Wire] public int TotalPoolIntervalSecond { get; set; }
    [Wire] public int TotalPoolRidudivMax { get; set; }
    [Wire] public int DayIncStartTimeSecond { get; set; }
    [Wire] public int DayIncStopTimeSecond { get; set; }

    [Wire] public int StartChallengePoint { get; set; }

    /// <summary>The rest between two battles.</summary>
    [Wire] public int ChallengeCdSeconds { get; set; }

    [Wire] public int RankItemCount { get; set; }
    [Wire] public int ElectricArcItemDesignId { get; set; }
    [Wire] public int StarDiamondItemDesignId { get; set; }

    /// <summary>Only the time of day counts: in between a place brings no honor.</summary>
    [Wire] public string? IgnoreHonorStartTime { get; set; }

    [Wire] public string? IgnoreHonorEndTime { get; set; }
    [Wire] public string? RewardString1 { get => first.Text; set => first.Text = value; }
    [Wire] public string? RewardString2 { get => second.Text; set => second.Text = value; }
    [Wire] public string? RewardString3 { get => third.Text; set => third.Text = value; }
    public DateTime IgnoreHonorStartTimeDate => ActivityDate.Parse(IgnoreHonorStartTime);
    public DateTime IgnoreHonorEndTimeDate => ActivityDate.Parse(IgnoreHonorEndTime);

    /// <summary>A place that is won at this time brings honor. Of a rest that goes past midnight both ends already count.</summary>
    public bool IsTimeToGetHonor(DateTime date)
    {
        TimeSpan time = date.TimeOfDay, restBegin = IgnoreHonorStartTimeDate.TimeOfDay, restEnd = IgnoreHonorEndTimeDate.TimeOfDay;
        return restBegin > restEnd ? restEnd <= time && time <= restBegin : time < restBegin || time > restEnd;
    }
}
