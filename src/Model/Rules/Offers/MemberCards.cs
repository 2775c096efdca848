using Orvane.Model.Records.Account;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Offers;

/// <summary>
/// Members find scratch cards in the daily box: one for each day since the last time, at whatever hour they open it. Those of the last days
/// wait there when the membership has ended.
/// </summary>
public static class MemberCards
{
    private const int ScratchCard = 131, Most = 30;

    /// <summary>Null when there is none.</summary>
    public static OvResourceGroup? InBox(OvUser captain, DateTime now)
    {
        DateTime last = captain.VipExpiryDate < now ? captain.VipExpiryDate : now;
        int cards = Math.Min((last.Date - captain.LastVipClaimDate.Date).Days, Most);
        return cards < 1 ? null : new(CurrencyType.Item, cards, ScratchCard);
    }
}
