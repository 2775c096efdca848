using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store;

/// <summary>The offers of the store, and the levels of its regular guests among them.</summary>
public sealed partial class PromotionManager : DesignManager<PromotionManager>
{
    internal const int FirstPurchaseDesignId = 1000035;

    private readonly DesignTable<OvPromotionDesign> table;

    public PromotionManager() =>
        table = Table("PromotionDesigns", PromotionDesignContainer.LoadFromText, all => all.PromotionDesignContainer,
            design => design.PromotionDesignId);

    /// <summary>All of them, valid or not.</summary>
    public IReadOnlyList<OvPromotionDesign> Promotions => table.Rows;

    private IEnumerable<OvPromotionDesign> Levels =>
        table.Rows.Where(static level => level.PromotionType == PromotionType.VIP).OrderBy(static level => level.OrderIndex);

    /// <summary>Finds an offer, valid or not.</summary>
    public OvPromotionDesign? GetPromotionDesignByID(int promotionDesignId) => table.Find(promotionDesignId);

    /// <summary>What the bank shows the player now, in that order.</summary>
    public List<OvPromotionDesign> GetAllValidPromotions() => My.ShipIfAny is { } ship
        ? [.. table.Rows.Where(design => CheckPromoIsValid(design.PromotionDesignId) && design.IsAvailable(My.User, ship))
            .OrderBy(static design => design.OrderIndex)]
        : [];

    /// <summary>The first offer that is valid.</summary>
    public OvPromotionDesign? GetValidPromotion() => GetAllValidPromotions().FirstOrDefault();

    public OvPromotionDesign? GetValidPromotionByPromotionDesignId(int promotionDesignId) =>
        GetAllValidPromotions().Find(design => design.PromotionDesignId == promotionDesignId);

    /// <summary>The offer that opens by itself.</summary>
    public OvPromotionDesign? GetValidSplashPromotion() =>
        GetSoldPromotions().Find(static design => design.HasFlag(PromotionDesignFlag.ShowSplash));

    /// <summary>The offer for players who have never bought anything.</summary>
    public OvPromotionDesign? GetValidSplashFirstPurchasePromotion() =>
        GetSoldPromotions().Find(static design =>
            design.PromotionDesignId == FirstPurchaseDesignId && design.HasFlag(PromotionDesignFlag.ShowSplash));

    public OvPromotionDesign? GetValidDailySalePromotion() => FirstOf(PromotionType.DailyDealOffer);
    public OvPromotionDesign? GetValidSpecialPromotion() => FirstOf(PromotionType.Offer);

    /// <summary>
    /// The player has not had it yet, or not today when it comes back each day. Whether it is on offer now is another question.
    /// </summary>
    public bool CheckPromoIsValid(int promotionDesignId) => GetPromotionDesignByID(promotionDesignId) is { } offer
        ? !offer.WasHadBy(My.User) : !My.User.UserHasActivatedPromotion(promotionDesignId);

    /// <summary>The highest level that the player has reached; none below the first.</summary>
    public OvPromotionDesign? GetCurrentVipLevel() => My.ShipIfAny == null ? null : Levels.LastOrDefault(IsReached);

    /// <summary>The lowest level that the player has not reached.</summary>
    public OvPromotionDesign? GetNextVipLevel() => Levels.FirstOrDefault(static level => !IsReached(level));

    /// <summary>The player has what an offer or a level asks for.</summary>
    public static bool IsReached(OvPromotionDesign design) =>
        My.ShipIfAny is { } ship && ExpressionHelper.EvaluateExpression(ship, My.User, design.RequirementString);

    /// <summary>The best thing in an offer: somebody before an item, an item before all else.</summary>
    public static OvResourceGroup? GetFirstReward(OvPromotionDesign? design) => design?.Rewards.OrderBy(static reward =>
        reward.resourceType switch { CurrencyType.Character => 0, CurrencyType.Item => 1, _ => 2 }).FirstOrDefault();

    /// <summary>The server looks through what the player has bought and repairs it.</summary>
    public void FixUserPromotions(Action<Outcome>? handler) =>
        Send(Request.Post("/PromotionService/FixUserPromotions").Authorized(), handler);

    private OvPromotionDesign? FirstOf(PromotionType type) => GetSoldPromotions().Find(design => design.PromotionType == type);

    /// <summary>Only these are advertised.</summary>
    private List<OvPromotionDesign> GetSoldPromotions() =>
        GetAllValidPromotions().FindAll(static design => design.IsSoldTo(My.User, My.Ship));
}
