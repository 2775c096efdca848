using Orvane.Model.Records.Account;

namespace Orvane.Model.Rules;

/// <summary>A reserve of seconds that fills by itself. The player spends it on waits.</summary>
public static class BoostGauge
{
    /// <summary>Less than this is of no use.</summary>
    public const int Least = 300;

    public static int Seconds(OvUser user, DateTime now, int cap) =>
        now <= user.LastBoostDate ? 0 : (int)Math.Min(user.BoostAmount + (now - user.LastBoostDate).TotalSeconds, cap);

    /// <summary>Takes up to so many seconds out of it and tells how many it gave.</summary>
    public static int Spend(OvUser user, DateTime now, int cap, double seconds)
    {
        int held = Seconds(user, now, cap), spent = (int)Math.Min(held, Math.Ceiling(seconds));
        user.BoostAmount = held - spent;
        user.LastBoostDate = now;
        return spent;
    }
}
