using Orvane.Model.Designs.Items;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Items;
using Orvane.Model.Records.Rewards;
using Orvane.Model.Records.Ship;
using Orvane.Model.Rules.Crew;
using Orvane.Model.Rules.Items;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Deeds;

/// <summary>A thing is used up, whether it is chosen from a menu or dropped where it is to work.</summary>
public static class ItemTolls
{
    /// <summary>What it takes to use an item on somebody of the crew.</summary>
    public static Toll UseOn(OvCharacter member, ItemDesign design, int quantity = 1)
    {
        Lookups game = Lookups.Current;
        Toll toll = design.ItemSubType switch
        {
            ItemSubType.InstantXP => Read(member, design, quantity),
            ItemSubType.InstantTraining when design.TrainingDesign is { } lesson => CrewTolls.Learn(member, lesson),
            ItemSubType.ReducePrestige =>
                Hurry(design, member.CharacterName, (member.AvailableDate - game.CurrentTime).TotalSeconds),
            ItemSubType.ResetTraining => new() { IsFinal = true },
            _ => new(),
        };
        return toll with { IsDear = IsRare(design) };
    }

    /// <summary>A room that makes something by itself has made it since the moment at which it would have been ready.</summary>
    public static Toll Hurry(ItemDesign design, OvRoom site, int quantity = 1)
    {
        double left = site.ConstructionTimeRemaining;
        if (left <= RidudivPrices.FreeSeconds)
            return new() { Wasted = Lookups.Current.Translate("It can be ended for nothing: CLICK the room, then \"Rush\".") };
        Toll toll = Hurry(design, site.NameWhenReady, left, quantity);
        return toll.Wasted == null || site.UpgradeToRoomDesign is not { ManufactureRate: > 0 } ? toll
            : toll with { Wasted = null, Comes = Off(site.NameWhenReady, left, design.EnhancementValue * quantity) };
    }

    /// <summary>Something that takes time off a wait. What is longer than the wait is lost.</summary>
    public static Toll Hurry(ItemDesign design, string? work, double left, int quantity = 1)
    {
        Lookups game = Lookups.Current;
        double seconds = design.EnhancementValue * quantity;
        Toll toll = new() { IsDear = IsRare(design) };
        return seconds > left
            ? toll with
            {
                Wasted = game.Translate("{0} takes only {1} more. This would end it, and {2} of it would be lost.", work, Time(left),
                    Time(seconds - left)),
            }
            : toll with { Comes = Off(work, left, seconds) };
    }

    /// <summary>
    /// Something finer is made of others. Fine gear comes off whoever wears it; without a choice, all that the ship has of it goes. Of some
    /// things one is enough.
    /// </summary>
    public static Toll Combine(OvShip ship, ItemDesign product, IReadOnlyCollection<OvItem> chosen, int quantity = 1)
    {
        IEnumerable<OvItem> pieces = chosen.Count > 0 ? chosen
            : product.Ingredients.SelectMany(entry => ship.GetAllItemsByItemDesignId(entry.resourceId))
                .Where(static piece => Recipes.IsOneOfAKind(piece.ItemDesign));
        string[] worn =
        [
            .. from piece in pieces
               let wearer = WearerOf(ship, piece)
               where wearer != null
               select Lookups.Current.Translate("{0} wears {1}, and gives it up.", wearer.CharacterName, piece.ItemDesign?.ItemDesignName),
        ];
        return new()
        {
            Goes = string.Join('\n', worn),
            Wasted = Usefulness.WhyNoOther(ship, product, quantity) is { } enough ? Lookups.Current.Translate(enough.Message) : null,
            IsDear = worn.Length > 0,
        };
    }

    public static OvCharacter? WearerOf(OvShip ship, OvItem piece) =>
        Array.Find(ship.Characters, member => member.IsWearingItem(piece.ItemId));

    /// <summary>
    /// Nobody takes an offer on the market back, also when a digit was missing. For something rare, the most that a small ship may ask in
    /// gas or minerals is next to nothing.
    /// </summary>
    public static Toll Offer(OvUser seller, ItemDesign goods, int quantity, CurrencyType currency, int price)
    {
        int worth = (int)Math.Min(MarketRules.Worth(goods, quantity), int.MaxValue);
        return new()
        {
            Comes = price < 1 ? null : Lookups.Current.Translate("You get {0} for it after the tax.",
                CurrencyNames.List(new OvResourceGroup(currency,
                    MarketRules.AfterTax(price, MarketRules.Tax(seller, Lookups.Current.CurrentTime))))),
            Wasted = price < 1 || MarketRules.InRidudiv(currency, price) >= worth / 2 ? null
                : Lookups.Current.Translate("What you offer is worth {0}.",
                    CurrencyNames.List(new OvResourceGroup(CurrencyType.Ridudiv, worth))),
            Binds = Lookups.Current.Translate("The offer stands for {0}, and can't be taken back.", MarketRules.Duration),
        };
    }

    /// <summary>One rest from attacks takes the place of the other.</summary>
    public static Toll Hide(OvShip ship, ItemDesign sign) => ship.ImmunityTimeRemaining is > 0 and var left && left < sign.EnhancementValue
        ? new()
        {
            Wasted = Lookups.Current.Translate("You are safe for {0} already; this adds {1}.",
                Time(left), Time(sign.EnhancementValue - left)),
        }
        : new();

    /// <summary>Nobody learns more than leads to the highest level, and some of it may come from a lesson that is paid for.</summary>
    private static Toll Read(OvCharacter member, ItemDesign book, int quantity)
    {
        int left = Math.Max(0, CrewLevels.ExperienceLeft(member) - (member.TrainingDesign?.XpChance ?? 0));
        long taught = CrewLevels.ExperienceIn(book) * (long)quantity;
        return taught <= left ? new() : new()
        {
            Wasted = Lookups.Current.Translate("{0} can use only {1} more XP. {2} of {3} would be lost.", member.CharacterName, left,
                (int)Math.Min(int.MaxValue, taught - left), (int)Math.Min(int.MaxValue, taught)),
        };
    }

    private static bool IsRare(ItemDesign design) => design.Rarity >= Rarity.Epic;

    private static string Off(string? work, double left, double seconds) =>
        Lookups.Current.Translate("{0} takes {1} more. This takes {2} off.", work, Time(left), Time(seconds));

    private static TimeSpan Time(double seconds) => TimeSpan.FromSeconds(seconds);
}
