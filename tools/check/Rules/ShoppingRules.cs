using Orvane.Headless;

namespace Orvane.Data.Rules;

/// <summary>
/// Captains of each ship level that the merchants visit go shopping for two months: what is offered to them can be bought and used, and
/// nothing is offered that nobody can ever have.
/// </summary>
public static class ShoppingRules
{
    private const int LowestLevel = 3, Days = 60;

    /// <summary>In these stands what they buy.</summary>
    public static readonly string[] Tables =
        ["LimitedOffers", "StoreSales", "RewardDesigns", "StarSystemMarkerGenerators", "PromotionDesigns", "ItemDesigns"];

    public static void Check(GameData data, Report report)
    {
        IEnumerable<int> levels = Enumerable.Range(LowestLevel, Fights.HighestLevel - LowestLevel + 1);
        (int Level, bool IsLearned)[] captains = [.. levels.Select(static level => (level, true)), (LowestLevel, false)];
        Customer[] customers = [.. captains.AsParallel().Select(static captain =>
        {
            // Each has a market of their own: otherwise they would wait for each other, and others would be faster.
            using RestartingServer server = new(isQuick: true);
            return new Customer(captain.Level, captain.IsLearned, server).GoShopping(Days);
        })];
        foreach (var told in customers.SelectMany(static customer => customer.Faults.Select(fault => (fault, customer.Level)))
            .GroupBy(static one => one.fault, static one => one.Level))
            report.Error(data.Find(told.Key.Table, told.Key.Id)!, $"{told.Key.Text} (ships of level {string.Join(", ", told.Distinct().Order())})");
        foreach (Row offer in Tables.SelectMany(data.Rows).Where(IsAlwaysHad))
            if (!customers.Any(customer => customer.Had.Contains((offer.Table, offer.Id))))
                report.Error(offer, $"in {Days} days nobody can have it");
    }

    /// <summary>Whatever comes in turn has its turn in that time.</summary>
    private static bool IsAlwaysHad(Row row) => row.Table switch
    {
        "LimitedOffers" or "StoreSales" => true,
        "StarSystemMarkerGenerators" => row["MarkerType"] == "MerchantShip",
        "PromotionDesigns" => row["PromotionType"] is "Offer" or "DailyDealOffer" or "ValueOffer",
        _ => false,
    };
}
