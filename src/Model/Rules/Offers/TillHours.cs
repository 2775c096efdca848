using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Rules.Offers;

/// <summary>
/// Where nobody takes money, time keeps ridudiv dear: the till holds a day's worth at first and fills by and by, and each pack can be
/// had once there is enough in it.
/// </summary>
public static class TillHours
{
    /// <summary>Ridudiv that come into it in a day.</summary>
    public const int FillsInDay = 20;

    /// <summary>
    /// So many days in a row it fills without its captain: whoever comes back after months finds the smallest pack, not ten new hulls.
    /// </summary>
    public const int DaysAlone = 25;

    /// <summary>
    /// Ridudiv that a purchase takes out of the till: its price in the store, whatever is in it. What can be had only once is a present.
    /// </summary>
    public static int Take(string productId, OvPromotionDesign? offer) =>
        offer?.HasFlag(PromotionDesignFlag.SinglePurchase) == true ? 0
        : RidudivPacks.AmountOf(productId) is > 0 and var pack ? pack : PurchaseMaskHelper.GetRidudivValueForProductId(productId);

    /// <summary>Ridudiv that are in it for the account.</summary>
    public static int Held(OvUser user, DateTime now) =>
        Math.Max(0, (int)((now - user.CreationDate).TotalDays * FillsInDay) - user.RidudivFromTill);

    /// <summary>
    /// What didn't come into it because its captain, who is back now, stayed away for too long. Less than nothing when only the clock had
    /// run ahead: then it comes after all.
    /// </summary>
    public static int Missed(OvUser user, DateTime lastSeen, DateTime now) => now < lastSeen ? -Missed(user, now, lastSeen)
        : (int)(Math.Max(0, (now - (lastSeen > user.CreationDate ? lastSeen : user.CreationDate)).TotalDays - DaysAlone) * FillsInDay);

    /// <summary>When there is enough for the account; a moment gone by when there is already.</summary>
    public static DateTime HasEnough(OvUser user, int amount) =>
        amount < 1 ? user.CreationDate
        : user.CreationDate.AddDays((user.RidudivFromTill + amount) / (double)FillsInDay);
}
