/*
 * Gives the activities their Beijing time and finds the badge name for an activity type passed as
 * a number.
 */
using Orvane.Game.Regional.LiveOps.Badges;

namespace Orvane.Game.Regional.LiveOps;

public sealed partial class ActivityManager
{
    public bool isForceRestart;

    /// <summary>The day of the activities begins in Beijing.</summary>
    public DateTime BeiJingTime => ConvertToBeijingTime(UTCDateTime);

    public string GetActivityRedPointNodeNameByType(int cat) => ActivityBadges.Of((ChinaActivityType)cat);

    /// <summary>
    /// Beijing keeps no summer time, so eight hours hold all year: 17:00 UTC is 01:00 the next day.
    /// </summary>
    public DateTime ConvertToBeijingTime(DateTime utcTime) => utcTime.AddHours(8);
}
