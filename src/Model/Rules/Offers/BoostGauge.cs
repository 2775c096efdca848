using Orvane.Model.Records.Account;

namespace Orvane.Model.Rules.Offers;

/// <summary>A reserve of seconds that fills by itself. The player spends it on waits.</summary>
public static class BoostGauge
{
    /// <summary>How many seconds the gauge must hold to be of use.</summary>
    public const int Least = 300;

    public static int Seconds(OvUser user, DateTime now, int cap) =>
        now <= user.LastBoostDate ? 0
        : (int)Math.Min(user.BoostAmount + (now - user.LastBoostDate).TotalSeconds, cap);

    /// <summary>Takes a wait out of it, or all there is, and tells how many seconds that was.</summary>
    public static int Spend(OvUser user, DateTime now, int cap, double left)
    {
        int held = Seconds(user, now, cap);
        int spent = (int)Math.Min(held, Math.Ceiling(left));
        user.BoostAmount = held - spent;
        user.LastBoostDate = now;
        return spent;
    }
}
