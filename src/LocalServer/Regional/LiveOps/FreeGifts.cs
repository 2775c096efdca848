using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Gifts for new players. Some cost something, until their price comes back.</summary>
internal static class FreeGifts
{
    /// <summary>Gives what is due by now, also after the first week.</summary>
    public static void Settle(Player player)
    {
        if (!player.World.IsRegional) return;
        new LiveVisit(player, LiveForm.Of(ActivityID.NoviceTripleRecharge)).SendLate();
        LiveStand stand = LiveStand.Of(player, ActivityID.NoviceFreeGift);
        int today = (int)(player.Now - Turn.Origin).TotalDays;
        foreach ((int id, int day) in stand.TakenIds.Zip(stand.TakenDays).ToArray())
        {
            LiveOffer gift = player.World.Get<LiveOffer>(id);
            if (stand.ReturnedIds.Contains(id) || today < day + gift.Amount) continue;
            stand.ReturnedIds.Add(id);
            player.Save(stand);
            OvResourceGroup price = new(CurrencyType.Ridudiv, gift.RidudivPrice);
            player.Receive(price, Rest.Comes);
            Inbox.TellOfIncome(player, $"\"{gift.Title}\": here is what you paid for it. You can keep the rest.", price);
        }
    }
}
