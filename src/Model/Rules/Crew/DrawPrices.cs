using Orvane.Model.Designs.Offers;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Ship;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Rules.Crew;

/// <summary>What it costs to hire somebody by chance: the more good people are aboard, the more.</summary>
public static class DrawPrices
{
    private const int MostCounted = 30, KnowledgeStep = 100;

    /// <summary>How many people somebody can hire by chance in a day.</summary>
    public static int DrawsADay(Setting setting, OvPromotionDesign? membership) =>
        setting.MaxDailyDraws + (membership?.ExtraCrewDraws ?? 0);

    public static int Of(DrawDesign draw, OvShip ship)
    {
        if (draw.Cost is not { } cost) return 0;
        double step = (draw.CostPercentageIncrease + 100) / 100.0;
        int owned = ship.Characters.Count(member =>
            member.OwnerShipId == ship.ShipId && member.CharacterDesign is { Rarity: not Rarity.Special } design
            && (int)design.Rarity >= draw.MinCrewRarity);
        double price = Math.Floor(Math.Pow(step, Math.Min(owned, MostCounted)) * cost.quantity);
        // Nobody hires more cheaply by sending crew into retirement.
        int retired = ship.Rooms.Where(room => room.RoomType == RoomType.Recycling).Sum(room => room.CapacityUsed);
        if (cost.resourceType != CurrencyType.Ridudiv)
            price = Math.Max(price, Math.Floor(Math.Pow(step, Math.Min(retired / KnowledgeStep, MostCounted)) * cost.quantity));
        return CrewPrices.Rounded((long)Math.Min(price, (long)cost.quantity * draw.MaxCostPercentageIncrease / 100));
    }
}
