using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What players spend so that they needn't wait.</summary>
internal static class Haste
{
    /// <summary>Takes the price for ending a wait now. Its last minutes are free.</summary>
    /// <param name="player">Who can't wait.</param>
    /// <param name="seconds">What is left by the answer's clock, which knows only whole seconds.</param>
    public static void PayForTime(this Player player, double seconds) =>
        player.PayUnlessFree(seconds - player.World.Fraction.TotalSeconds);

    /// <summary>The same where the last minutes have their price, too.</summary>
    public static OvObject PayForAllTime(this Player player, double seconds) => player.Pay(new(CurrencyType.Ridudiv,
        RidudivPrices.OfTime(seconds, player.IsStarbase, player.Membership?.SpeedUpDiscountPercentage ?? 0)));

    /// <summary>The same for a work, of which the game counts the last seconds, too.</summary>
    public static void PayForWork(this Player player, double remaining) => player.PayForTime(remaining + Works.Lead);

    /// <summary>The same for a room, whose wait costs what its clock reads: whole seconds.</summary>
    public static void PayForSite(this Player player, double remaining) =>
        player.PayUnlessFree(Math.Floor(remaining + Works.Lead - player.World.Fraction.TotalSeconds));

    /// <summary>
    /// Spends what the player's gauge holds on a wait, and tells how many seconds shorter that is now. Its last minutes are free.
    /// </summary>
    public static int Boost(this Player player, double remaining)
    {
        if (remaining <= RidudivPrices.FreeSeconds) return (int)Math.Ceiling(remaining);
        OvUser user = player.Today;
        int cap = player.World.Setting.BoostGaugeMobile;
        if (BoostGauge.Seconds(user, player.Now, cap) < BoostGauge.Least)
            throw new Refusal("The boost gauge is empty. It fills by itself.");
        int seconds = BoostGauge.Spend(user, player.Now, cap, remaining);
        player.Save(user);
        return seconds;
    }

    private static void PayUnlessFree(this Player player, double seconds)
    {
        if (seconds > RidudivPrices.FreeSeconds) player.PayForAllTime(seconds);
    }
}
