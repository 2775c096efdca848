using Orvane.Model.Records.Account;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Offers;

/// <summary>A reserve of seconds that fills by itself. The player spends it on waits.</summary>
public static class BoostGauge
{
    /// <summary>How many seconds the gauge must hold to be of use.</summary>
    public const int Least = 300;

    public static int Seconds(OvUser user, DateTime now, int cap) =>
        now <= user.LastBoostDate ? 0
        : (int)Math.Min(user.BoostAmount + (now - user.LastBoostDate).TotalSeconds + Extra(user, now), cap);

    /// <summary>Takes a wait out of it, or all there is, and tells how many seconds that was.</summary>
    public static int Spend(OvUser user, DateTime now, int cap, double left)
    {
        int held = Seconds(user, now, cap);
        int spent = (int)Math.Min(held, Math.Ceiling(left));
        user.BoostAmount = held - spent;
        user.LastBoostDate = now;
        return spent;
    }

    /// <summary>Lucky times fill it faster while they last.</summary>
    private static double Extra(OvUser user, DateTime now)
    {
        double sum = 0;
        foreach (Situation situation in Lookups.Current.Of(user).ListOf<Situation>())
        {
            if (situation.SituationDesign is not { ChangeType: ChangeType.AddSpeedCharge, ChangePercent: var percent }) continue;
            long begin = Math.Max(user.LastBoostDate.Ticks, situation.FromDate.Ticks), end = Math.Min(now.Ticks, situation.EndDate.Ticks);
            if (end > begin) sum += percent / 100.0 * new TimeSpan(end - begin).TotalSeconds;
        }
        return sum;
    }
}
