namespace Orvane.Model.Rules.Missions;

/// <summary>When a vote bears fruit: what most have chosen makes one day of the week a lucky one for everybody.</summary>
public static class VoteDays
{
    private const int DaysOfWeek = 7;

    /// <summary>Each vote is for one day of the week, which its number tells.</summary>
    public static DayOfWeek Of(int missionDesignId) => (DayOfWeek)(missionDesignId % DaysOfWeek);
}
