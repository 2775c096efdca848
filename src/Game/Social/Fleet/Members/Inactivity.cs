namespace Orvane.Game.Social.Fleet.Members;

/// <summary>How long ago somebody was last there.</summary>
public static class Inactivity
{
    private const int DaysUntilIdle = 14;

    /// <summary>True for members who weren't there in this month, nor in the last one.</summary>
    public static bool IsAway(OvUser user)
    {
        DateTime now = My.Now;
        return user.LastLoginDate < new DateTime(now.Year, now.Month, 1).AddMonths(-1);
    }

    /// <summary>Whole days beyond those that mean nothing; 0 or less for everybody who plays.</summary>
    public static int DaysIdle(OvUser user) => DaysSince(user.LastLoginDate) - DaysUntilIdle;

    public static int DaysSince(DateTime moment) => (int)(My.Now - moment).TotalDays;
}
