using Orvane.Game.Home.Items;
using Orvane.Game.Net.Account;
using Orvane.Game.Store;
using Orvane.Model.Rules;

namespace Orvane.Game.Engine.Shared;

/// <summary>Rewards and costs as lists, and what things cost in ridudiv.</summary>
public sealed partial class SharedManager
{
    private static OvPromotionDesign? Membership => PromotionManager.Instance.GetCurrentVipLevel();
    private static int ResourceDiscount => Membership?.ResourceConversionDiscountPercentage ?? 0;

    public static OvResourceGroup[] ParseRewardStrings(string? theString, bool includeZero = false, char separator = '|') =>
        OvResourceGroup.ParseRewardStrings(theString ?? "", includeZero, separator);

    public int GetRidudivRequiredToPurchaseResources(OvResourceGroup entry) =>
        entry.resourceType == CurrencyType.Item && ItemManager.Instance.GetItemDesignByID(entry.resourceId) is { } design
            ? RidudivPrices.OfItem(design.MarketPrice, design.OurPrice, entry.quantity)
            : GetRidudivRequiredToPurchaseResources(entry.quantity);

    /// <summary>For gas, minerals or supplies.</summary>
    public int GetRidudivRequiredToPurchaseResources(int resources) =>
        RidudivPrices.OfResources(resources, UserManager.stationLogin, ResourceDiscount);

    /// <summary>So much gas or minerals is worth the amount.</summary>
    public int ConvertRidudivCostToResourceCost(int ridudiv) =>
        RidudivPrices.ResourcesFor(ridudiv, UserManager.stationLogin, ResourceDiscount);

    public int GetFillCostWithBoostGaugeTime(double seconds) =>
        RidudivPrices.OfTime(seconds, UserManager.stationLogin, Membership?.SpeedUpDiscountPercentage ?? 0);

    /// <summary>To finish what takes so long; the last five minutes are free where freeTime says so.</summary>
    public int GetSpeedUpCostWithConstructionTime(double seconds, bool freeTime = true, bool free = false) =>
        free || freeTime && seconds <= SPEED_UP_FREE_TIME ? 0 : GetFillCostWithBoostGaugeTime(seconds);

    public static double ConvertBytesToMegabytes(double bytes) => bytes / 1024 / 1024;
}
