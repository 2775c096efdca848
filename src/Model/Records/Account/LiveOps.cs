using Orvane.Model.Records.Rewards;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Helper;

namespace Orvane.Model.Records.Account;

/// <summary>What runs today: news, the daily reward, the sale, the limited offer, the merchant's cargo.</summary>
public sealed class LiveOps : OvObject
{
    [Wire] public string News { get; set; } = "";
    [Wire] public int NewsSpriteId { get; set; }
    [Wire] public DateTime NewsUpdateDate { get; set; }
    [Wire] public string TournamentNews { get; set; } = "";
    [Wire] public DateTime SupportTaskRanDate { get; set; }

    [Wire] public DailyRewardType DailyRewardType { get; set; }

    /// <summary>An amount or an id.</summary>
    [Wire] public int DailyRewardArgument { get; set; }

    /// <summary>Reward entries.</summary>
    [Wire] public string DailyItemRewards { get; set; } = "";

    /// <summary>The crew designs of the two crew offers.</summary>
    [Wire] public int CommonCrewId { get; set; }

    [Wire] public int HeroCrewId { get; set; }

    [Wire] public SaleType SaleType { get; set; }

    /// <summary>The id of what is on sale.</summary>
    [Wire] public int SaleArgument { get; set; }

    [Wire] public string SaleTitle { get; set; } = "";
    [Wire] public int SaleQuantity { get; set; }
    [Wire] public int SaleItemMask { get; set; }
    [Wire] public bool SaleOnceOnly { get; set; }
    [Wire] public DateTime SaleStartDate { get; set; }
    [Wire] public DateTime SaleEndDate { get; set; }

    /// <summary>Reward entries.</summary>
    [Wire] public string SaleRewardString { get; set; } = "";

    [Wire] public SaleType LimitedCatalogType { get; set; }
    [Wire] public int LimitedCatalogArgument { get; set; }
    [Wire] public int LimitedCatalogQuantity { get; set; }
    [Wire] public int LimitedCatalogRestockQuantity { get; set; }
    [Wire] public int LimitedCatalogMaxTotal { get; set; }
    [Wire] public DateTime LimitedCatalogExpiryDate { get; set; }
    [Wire] public CurrencyType LimitedCatalogCurrencyType { get; set; }
    [Wire] public int LimitedCatalogCurrencyAmount { get; set; }

    /// <summary>Entries; the prices are those of the items at the same places.</summary>
    [Wire("CargoItems")] public string CargoItemsString { get; set; } = "";

    [Wire("CargoPrices")] public string CargoPricesString { get; set; } = "";

    /// <summary>How long the sale still lasts, in seconds; below 0 once it is over.</summary>
    public double SaleTimeRemaining => (SaleEndDate - Lookups.Current.CurrentTime).TotalSeconds;

    /// <summary>What the merchant has left. The prices stand at the same places.</summary>
    public List<OvResourceGroup> CargoItems => [.. Cargo.Select(offer => offer.Item)];

    public List<OvResourceGroup> CargoPrices => [.. Cargo.Select(offer => offer.Price)];

    /// <summary>What the player's fleet gets with a purchase for so many dollars; null when the sale has no such gift.</summary>
    public OvResourceGroup? GiftFor(int dollars) => OvResourceGroup.ParseRewardStrings(
        BattleConditions.ReplaceFunction(SaleRewardString, Constant.FleetGiftVariable, dollars)).FirstOrDefault();

    /// <summary>Something sold out must not give its price to the next one.</summary>
    private IEnumerable<(OvResourceGroup Item, OvResourceGroup Price)> Cargo =>
        OvResourceGroup.ParseRewardStrings(CargoItemsString, includeZero: true)
            .Zip(OvResourceGroup.ParseRewardStrings(CargoPricesString, includeZero: true))
            .Where(offer => offer.First.quantity != 0 && offer.Second.quantity != 0);
}
