using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;
using Orvane.Model.Shared.Helper;

namespace Orvane.Game.Store.Bank;

/// <summary>What a card of the bank sells: a pack of ridudiv, or an offer.</summary>
public sealed record BankOffer(string ProductId, OvPromotionDesign? Promotion = null)
{
    internal const int LongestCountdown = 31 * 24 * 60 * 60;

    /// <summary>The player picks one for a purchase that they have made: this takes it, and nothing is sold.</summary>
    public Action? Chosen { get; init; }

    /// <summary>Set when the card sells the offer at once, without showing it closely.</summary>
    public Action? Sell { get; init; }

    /// <summary>Hears that the player is about to pay.</summary>
    public Action? Paying { get; init; }

    /// <summary>Hears how the purchase has ended.</summary>
    public Action<Outcome>? Paid { get; init; }

    /// <summary>The card waits until the player meets it. Other offers aren't even shown before that.</summary>
    public string Requirement { get; init; } = Promotion?.IsGiftForLevel() == true ? Promotion.RequirementString : "";

    /// <summary>The key of the frames around what is in it, where that isn't the one for offers of its kind.</summary>
    public string? CellFrame { get; init; }

    public int Ridudiv => RidudivPacks.AmountOf(ProductId);
    public int Bonus => Purchases.Bonus(ProductId, My.User, PromotionManager.Instance.GetCurrentVipLevel(), Sale, My.Now);
    public string Title => Ridudiv > 0 ? ProductNames.Of(ProductId) : Promotion?.Title ?? ProductId;

    public string PriceText => Chosen != null ? "Select".Translate()
        : Promotion is { PromotionTimeRemaining: > 0 and <= LongestCountdown and var left }
            ? Till.LabelOf(Promotion, My.Now.AddSeconds(left))
        : Till.LabelOf(ProductId, Promotion);

    public bool HasSale => Sale.Covers(ProductId, My.User, My.Now);

    /// <summary>What comes with it, in the order in which it is listed.</summary>
    public List<OvResourceGroup> Contents =>
        Purchases.Contents(ProductId, Promotion, My.User, PromotionManager.Instance.GetCurrentVipLevel(), Sale, PointPercentage, My.Now);

    /// <summary>The day's sale adds something of its own.</summary>
    public bool HasGift => Purchases.Gift(ProductId, My.User, Sale, My.Now) != null;

    /// <summary>The day's sale adds ridudiv to the pack.</summary>
    public bool HasBonusSale => Ridudiv > 0 && Sale.SaleType == SaleType.Bonus && HasSale && Bonus > 0;

    /// <summary>What the buyer's fleet gets.</summary>
    public OvResourceGroup? FleetGift => Purchases.FleetGift(ProductId, My.User, Sale, My.Now);

    /// <summary>Seconds until the offer or the sale ends; 0 when there is time enough, or nothing ends.</summary>
    public int SecondsLeft
    {
        get
        {
            double left = Promotion?.PromotionTimeRemaining is { } own and > 0 and <= LongestCountdown ? own
                : HasSale ? Sale.SaleTimeRemaining : 0;
            return Chosen == null && left is > 0 and <= LongestCountdown ? (int)left : 0;
        }
    }

    /// <summary>How much more an offer, or what a sale adds, is worth than it costs; 0 when that is nothing to speak of.</summary>
    public float Value
    {
        get
        {
            int price = PurchaseMaskHelper.GetRidudivValueForProductId(ProductId);
            int worth = Promotion?.Rewards.Sum(WorthOf) ?? 0;
            // One of it counts, however many there are.
            if (HasSale && Sale.Goods() is { } goods) worth += WorthOf(goods) / goods.quantity;
            return price > 0 && worth > price ? (float)worth / price : 0;
        }
    }

    /// <summary>The ship level that some gifts wait for; 0 once the player has it.</summary>
    public int MissingShipLevel => ShipLevelGate.MissingLevel(Requirement);

    private static LiveOps Sale => SettingsManager.Instance.liveOps;
    private static int PointPercentage => SettingsManager.Instance.settings.RewardPointPercentage;

    /// <summary>The worth of one entry, in ridudiv.</summary>
    private static int WorthOf(OvResourceGroup reward) => reward.resourceType switch
    {
        CurrencyType.Points or CurrencyType.PurchasePoints when PointPercentage > 0 =>
            Purchases.PriceOf(reward.quantity, PointPercentage),
        CurrencyType.Ridudiv or CurrencyType.Item or CurrencyType.Character => reward.InRidudiv(),
        _ => 0,
    };
}
