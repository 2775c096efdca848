using Orvane.Game.Home.Items;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store;

/// <summary>What things cost in ridudiv, with the discounts of a membership.</summary>
public static class Prices
{
    public const double SPEED_UP_FREE_TIME = RidudivPrices.FreeSeconds;

    private static OvPromotionDesign? Membership => PromotionManager.Instance.GetCurrentVipLevel();
    private static int ResourceDiscount => Membership?.ResourceConversionDiscountPercentage ?? 0;

    public static int GetRidudivRequiredToPurchaseResources(OvResourceGroup entry) =>
        entry.resourceType == CurrencyType.Item && ItemManager.Instance.GetItemDesignByID(entry.resourceId) is { } design
            ? RidudivPrices.OfItem(design.MarketPrice, design.OurPrice, entry.quantity)
            : GetRidudivRequiredToPurchaseResources(entry.quantity);

    /// <summary>The price of missing gas, minerals or supplies, in ridudiv.</summary>
    public static int GetRidudivRequiredToPurchaseResources(int resources) =>
        RidudivPrices.OfResources(resources, My.Purse.IsOfFleet, ResourceDiscount);

    /// <summary>How much gas or minerals the amount is worth. Members need less of them.</summary>
    public static int ConvertRidudivCostToResourceCost(int ridudiv) =>
        RidudivPrices.ResourcesFor(ridudiv, My.Purse.IsOfFleet, ResourceDiscount);

    public static int GetFillCostWithBoostGaugeTime(double seconds) =>
        RidudivPrices.OfTime(seconds, My.Purse.IsOfFleet, Membership?.SpeedUpDiscountPercentage ?? 0);

    public static int OfStarbaseConstruction(double seconds) =>
        RidudivPrices.OfConstruction(seconds, Membership?.SpeedUpDiscountPercentage ?? 0);

    /// <summary>To finish what takes so long. The last minutes are free.</summary>
    public static int GetSpeedUpCostWithConstructionTime(double seconds) =>
        seconds <= SPEED_UP_FREE_TIME ? 0 : GetFillCostWithBoostGaugeTime(seconds);

    /// <summary>To have ammunition and charges now: each minute has its price, but the league gives them away.</summary>
    public static int OfUpkeepTime(double seconds) => My.Purse.IsUpkeepFree ? 0 : GetFillCostWithBoostGaugeTime(seconds);
}
