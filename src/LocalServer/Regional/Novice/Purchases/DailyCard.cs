using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>A card that players buy, and that brings something each day.</summary>
/// <param name="activity">Its one offer is what comes each day.</param>
internal sealed class DailyCard(Player player, ActivityID activity, PromotionType kind, int days)
{
    /// <summary>The day of the purchase is the first one. A card that is bought before the last one ends prolongs it.</summary>
    public DateTime End
    {
        get
        {
            DateTime end = default;
            IEnumerable<Receipt> cards = Spending.Paid(player, default, player.Now.AddSeconds(1))
                .Where(card => Spending.OfferOf(player, card)?.PromotionType == kind);
            foreach (Receipt card in cards)
                end = (end > card.PurchaseDate.Date ? end : card.PurchaseDate.Date).AddDays(days);
            return end;
        }
    }

    public string Title => DailyOf(player.World, activity).Title;

    public int DaysLeft => Math.Max(0, (End - player.Now.Date).Days);

    public bool WasUsedToday => LiveStand.Of(player, activity).TakenIds.Contains(player.Now.DayOfYear);

    public static LiveOffer DailyOf(World world, ActivityID activity) => LiveOffer.Of(world, activity).First();

    public void Use()
    {
        if (DaysLeft == 0) throw new Refusal("You have no such card.");
        if (WasUsedToday) throw new Refusal("You have had today's. There is more tomorrow.");
        LiveStand stand = LiveStand.Of(player, activity);
        stand.TakenIds.Add(player.Now.DayOfYear);
        player.Save(stand);
        LiveOffer daily = DailyOf(player.World, activity);
        player.Grant(daily.RewardString, Rest.Waits($"\"{daily.Title}\": your ship had no place for this."));
    }
}
