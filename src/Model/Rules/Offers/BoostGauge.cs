using Orvane.Model.Records.Account;
using Orvane.Model.Records.Missions;
using Orvane.Model.Records.Progress;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Offers;

/// <summary>A reserve of seconds that fills by itself. The player spends it on waits.</summary>
public static class BoostGauge
{
    /// <summary>How many seconds the gauge must hold to be of use for any wait. Less is enough where it ends one.</summary>
    public const int Least = 300;

    /// <summary>Whether so many seconds are worth spending on a wait. Its last minutes are free: they need no gauge.</summary>
    public static bool IsOfUse(int held, double left) => held >= Math.Clamp(ToPay(left), 1, Least);

    /// <summary>How much shorter a wait gets: by all of it when the gauge lasts until the free minutes.</summary>
    public static int GainOn(int held, double left) => held >= ToPay(left) ? (int)Math.Ceiling(left) : held;

    public static int Seconds(OvUser user, DateTime now, int cap) =>
        now <= user.LastBoostDate ? 0
        : (int)Math.Min(user.BoostAmount + ((now - user.LastBoostDate).TotalSeconds + Extra(user, now)) * Pace(user), cap);

    /// <summary>What a wait takes out of the gauge. Its last minutes are free.</summary>
    public static int CostOf(int held, double left) => Math.Min(held, ToPay(left));

    /// <summary>Spends what a wait needs, or all there is, and tells how much shorter the wait is now.</summary>
    public static int Spend(OvUser user, DateTime now, int cap, double left)
    {
        int held = Seconds(user, now, cap);
        user.BoostAmount = held - CostOf(held, left);
        user.LastBoostDate = now;
        return GainOn(held, left);
    }

    private static int ToPay(double left) => (int)Math.Ceiling(Math.Max(0, left - RidudivPrices.FreeSeconds));

    /// <summary>Research tells by how many percent it fills faster.</summary>
    private static double Pace(OvUser user) =>
        1 + Lookups.Current.Of(user).ListOf<OvResearch>().ArgumentOf(ResearchDesignType.BoostGauge) / 100.0;

    /// <summary>Lucky times fill it faster while they last: whatever its own pace is, twice as fast is twice as fast.</summary>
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
