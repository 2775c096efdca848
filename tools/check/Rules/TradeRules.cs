using Orvane.LocalServer;
using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Items;
using Orvane.Model.Shared.Enums;

namespace Orvane.Data.Rules;

/// <summary>
/// What can be bought can't be sold for more, alone or in parts: all else would be a machine that makes ridudiv. Gas and minerals grow
/// by themselves, so what is sold for them may bring a little each day, and so may what somebody works or waits for.
/// </summary>
public sealed partial class TradeRules
{
    private const int MostADay = 40;

    /// <summary>The most that is asked, in times of what a thing is worth: merchants stay behind when prices change.</summary>
    private const double DearestShare = 1.35;

    private readonly GameData data;
    private readonly Dictionary<int, double> costs = [], worths = [];

    /// <summary>What a point of somebody who retires brings, made into the best thing for the market.</summary>
    private readonly double worthOfPoint;

    private TradeRules(GameData data)
    {
        this.data = data;
        worths[PartyVisit.Star] = StarWorth();
        costs[Diamond] = worths[Diamond] = DiamondWorth();
        worthOfPoint = data.Rows("ItemDesigns").Where(static item => item.Has(ItemDesignFlagType.RecyclingBuild))
            .Select(item => WorthOf(item.Id) / DnaPoints.For((Rarity)item.Number("Rarity"))).DefaultIfEmpty().Max();
        foreach (Row item in data.Rows("ItemDesigns"))
            if (IsTraded(item) && item.Number("DropChance") > 0) costs[item.Id] = item.Number("MarketPrice");
        // What something is made of may be made of something else.
        for (bool hasChanged = true; hasChanged;)
        {
            hasChanged = false;
            foreach (Row item in data.Rows("ItemDesigns"))
                if (item["Ingredients"] is { Length: > 0 } recipe) hasChanged |= Lower(item.Id, CostOf(recipe));
            foreach (Offer offer in Offers())
                if (Entries(offer.Goods) is [{ resourceType: CurrencyType.Item, quantity: > 0 } goods])
                    hasChanged |= Lower(goods.resourceId, CostOf(offer.Price) / goods.quantity);
        }
    }

    public static void Check(GameData data, Report report)
    {
        TradeRules trade = new(data);
        foreach (Row item in data.Rows("ItemDesigns"))
            if (trade.costs.TryGetValue(item.Id, out double cost) && trade.WorthOf(item.Id) is var worth && worth > cost)
                report.Error(item, $"can be had for {cost:0.#} ridudiv and brings {worth:0.#}");
        foreach (Offer offer in trade.Offers())
        {
            double worth = trade.WorthOf(offer.Goods) + offer.Points, cost = trade.CostOf(offer.Price);
            double fair = Entries(offer.Goods).Sum(trade.FairPriceOf);
            if (worth > cost) report.Error(offer.Row, $"{offer.Goods} costs {cost:0.#} ridudiv and brings {worth:0.#}");
            else if (fair > 0 && offer.Points == 0 && double.IsFinite(cost) && cost > DearestShare * fair)
                report.Error(offer.Row, $"{offer.Goods} costs {cost:0.#} ridudiv and is worth {fair:0.#}");
            else if (IsGrown(offer.Price) && worth * offer.TimesADay > MostADay)
                report.Error(offer.Row,
                    $"{offer.Goods} for {offer.Price} brings {worth * offer.TimesADay:0} ridudiv a day (at most {MostADay})");
        }
        trade.CheckLounge(report);
        trade.CheckTracks(report);
        trade.CheckActivities(report);
        trade.CheckWheel(report);
        trade.CheckChallenges(report);
        trade.CheckPacks(report);
        trade.CheckNewcomers(report);
    }

    /// <summary>Whoever pays for the next tier of a season finds neither less nor more of the same there.</summary>
    private void CheckTracks(Report report)
    {
        int price = data.Rows("Settings").Sum(static settings => settings.Number("RushTierCost"));
        foreach (IGrouping<int, Row> track in data.Rows("RewardDesigns").Where(static card => card.Number("SeasonDesignId") > 0)
            .GroupBy(static card => card.Number("SeasonDesignId")))
        {
            int before = 0;
            foreach ((Row card, int points) in track.Select(static card => (card, Entries(card["PriceString"])[0].quantity))
                .OrderBy(static tier => tier.quantity))
            {
                int cost = (points - before) * price;
                if (Entries(card["ArgumentString"]) is [{ resourceType: CurrencyType.Ridudiv, quantity: var held }] && held != cost)
                    report.Error(card, $"holds {held} ridudiv, and its tier is sold for {cost}");
                before = points;
            }
        }
    }

    /// <summary>Whoever is hired for gas can retire at once and leave memories, of which things are made.</summary>
    private void CheckLounge(Report report)
    {
        foreach (Row draw in data.Rows("DrawDesigns").Where(static draw => IsGrown(draw["Cost"])))
        {
            Row[] people = [.. data.Rows("CharacterDesigns").Where(person => person.Number("Chance") > 0
                && person.Number("Rarity") >= draw.Number("MinCrewRarity") && person.Number("Rarity") <= draw.Number("MaxCrewRarity"))];
            double points = people.Sum(static person => person.Number("Chance") * DnaPoints.Of((Rarity)person.Number("Rarity")))
                / (double)Math.Max(1, people.Sum(static person => person.Number("Chance")));
            points *= data.Rows("Settings").Sum(static settings => settings.Number("MaxDailyDraws"));
            // Each day somebody looks for a ship, for minerals.
            double income = (points + DnaPoints.Of(Rarity.Elite)) * worthOfPoint;
            if (income > MostADay)
                report.Error(draw, $"whoever comes can retire again, which brings {income:0} ridudiv a day (at most {MostADay})");
        }
    }

    /// <summary>All that is sold for ridudiv or goods, beside what the neighbors do.</summary>
    private IEnumerable<Offer> Offers()
    {
        // The shop has it on its day, and the merchant's boxes too.
        foreach (Row offer in data.Rows("LimitedOffers"))
            yield return new(offer, offer["Price"], offer["Goods"], Math.Max(1, offer.Number("Quantity")));
        foreach (Row merchant in data.Rows("StarSystemMarkerGenerators").Where(static marker => marker["MarkerType"] == "MerchantShip"))
            foreach ((string price, string goods) in merchant["CostString"].Split('|').Zip(merchant["RewardString"].Split('|')))
                yield return new(merchant, price, goods, 1);
        foreach (Row set in data.Rows("SkinSets").Where(static set => set["CostString"].Length > 0))
        {
            HashSet<int> stickers = [.. data.Rows("Skins")
                .Where(skin => skin.Number("SkinSetId") == set.Id && skin["SkinType"] == "Sticker").Select(static skin => skin.Id)];
            string goods = string.Join('|', data.Rows("ItemDesigns")
                .Where(item => item["ItemSubType"] == "Sticker" && stickers.Contains(item.Number("ModuleArgument")))
                .Select(static item => $"item:{item.Id}"));
            if (goods.Length > 0) yield return new(set, set["CostString"], goods, 1);
        }
        foreach (Offer offer in ActivityOffers()) yield return offer;
    }

    private double FairPriceOf(OvResourceGroup entry) =>
        entry.resourceType == CurrencyType.Item && data.Find("ItemDesigns", entry.resourceId) is { } item
            ? item.Number("FairPrice") * (double)entry.quantity : 0;

    private bool Lower(int item, double cost)
    {
        if (cost >= costs.GetValueOrDefault(item, double.PositiveInfinity)) return false;
        costs[item] = cost;
        return true;
    }

    /// <summary>The least that somebody pays for it in ridudiv. What grows by itself is told apart, and has no price here.</summary>
    private double CostOf(string entries) => Entries(entries).Sum(entry => entry.resourceType switch
    {
        CurrencyType.Ridudiv => entry.quantity,
        CurrencyType.Item => costs.GetValueOrDefault(entry.resourceId, double.PositiveInfinity) * entry.quantity,
        _ => double.PositiveInfinity,
    });

    private double WorthOf(string entries) => Entries(entries).Sum(WorthOf);

    private double WorthOf(OvResourceGroup entry) => entry.resourceType switch
    {
        CurrencyType.Ridudiv => entry.quantity,
        CurrencyType.Item => WorthOf(entry.resourceId) * entry.quantity,
        CurrencyType.Character when data.Find("CharacterDesigns", entry.resourceId) is { } person =>
            DnaPoints.Of((Rarity)person.Number("Rarity")) * worthOfPoint,
        _ => 0,
    };

    /// <summary>The most that one brings: sold to the neighbors, opened, or as stardust.</summary>
    private double WorthOf(int id)
    {
        if (worths.TryGetValue(id, out double known)) return known;
        worths[id] = 0;
        if (data.Find("ItemDesigns", id) is not { } item) return 0;
        double sold = IsTraded(item) ? MarketRules.AfterTax(item.Number("MarketPrice"), MarketRules.LeastTax) : 0;
        double dust = item["ItemSubType"].StartsWith("Equipment", StringComparison.Ordinal)
            ? ItemUsage.StardustOf(item.Number("FairPrice")) * WorthOf(ItemUsage.Stardust) : 0;
        return worths[id] = Math.Max(Math.Max(sold, dust), Opened(item));
    }

    /// <summary>On average. The less a thing is worth, the more often it is in a parcel.</summary>
    private double Opened(Row parcel)
    {
        List<OvResourceGroup> inside = Entries(parcel["Content"]);
        int drawn = parcel.Number("ModuleArgument");
        if (drawn < 1 || drawn >= inside.Count) return inside.Sum(WorthOf);
        double[] chances = [.. inside.Select(entry => 1 / Math.Max(1, entry.resourceType == CurrencyType.Item
            && data.Find("ItemDesigns", entry.resourceId) is { } item
            ? Math.Max(item.Number("MarketPrice"), item.Number("FairPrice")) * (double)entry.quantity : entry.quantity))];
        int full = parcel["ItemSubType"] == "Scratchy" ? 100 - Parcels.Blanks : 100;
        return full / 100.0 * drawn * inside.Zip(chances, (entry, chance) => WorthOf(entry) * chance).Sum() / chances.Sum();
    }

    private static List<OvResourceGroup> Entries(string text) => [.. OvResourceGroup.ParseRewardStrings(text)];

    private static bool IsGrown(string price) => Entries(price) is [{ resourceType: CurrencyType.Gas or CurrencyType.Mineral }];

    private static bool IsTraded(Row item) => item.Number("MarketPrice") > 0 && item.Has(ItemDesignFlagType.AllowTrading);

    /// <param name="Points">What comes along for an activity, in ridudiv.</param>
    private sealed record Offer(Row Row, string Price, string Goods, int TimesADay, double Points = 0);
}
