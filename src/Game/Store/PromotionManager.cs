using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Game.Store;

/// <summary>The offers of the store, and the memberships among them.</summary>
public sealed partial class PromotionManager : DesignManager<PromotionManager>
{
    private readonly DesignTable<OvPromotionDesign> table;

    public PromotionManager() =>
        table = Table("PromotionDesigns", PromotionDesignContainer.LoadFromText, all => all.PromotionDesignContainer, design => design.PromotionDesignId);

    public void LoadPromotionDesigns(OvsDownloadCompletionHandler? handler) => table.Load(handler);
    public void DownloadPromotionDesigns(OvsDownloadCompletionHandler? handler) => table.Download(handler);

    /// <summary>Reads a list of offers; it takes the place of the known one if asked for.</summary>
    public List<OvPromotionDesign> ParsePromotionDesigns(string xml, bool addToCacheList)
    {
        PromotionDesignContainer read = PromotionDesignContainer.LoadFromText(xml);
        if (addToCacheList) table.Take(read);
        return read.promotionDesigns;
    }

    /// <summary>Valid or not.</summary>
    public OvPromotionDesign? GetPromotionDesignByID(int promotionDesignId) => table.Find(promotionDesignId);

    /// <summary>What the player may buy now, in the order in which it is shown.</summary>
    public List<OvPromotionDesign> GetAllValidPromotions() => Pending.Noted<List<OvPromotionDesign>>([]);

    /// <summary>The first of them.</summary>
    public OvPromotionDesign? GetValidPromotion() => Pending.Noted<OvPromotionDesign?>(null);

    public OvPromotionDesign? GetValidPromotionByPromotionDesignId(int promotionDesignId) => Pending.Noted<OvPromotionDesign?>(null);

    /// <summary>The offer that opens by itself.</summary>
    public OvPromotionDesign? GetValidSplashPromotion() => Pending.Noted<OvPromotionDesign?>(null);

    /// <summary>The one for players who have never bought anything.</summary>
    public OvPromotionDesign? GetValidSplashFirstPurchasePromotion() => Pending.Noted<OvPromotionDesign?>(null);

    public OvPromotionDesign? GetValidDailySalePromotion() => Pending.Noted<OvPromotionDesign?>(null);
    public OvPromotionDesign? GetValidSpecialPromotion() => Pending.Noted<OvPromotionDesign?>(null);

    /// <summary>The player has not had it yet. Whether it is on offer now is another question.</summary>
    public bool CheckPromoIsValid(int promotionDesignId) => !UserManager.Instance.user.ActivatedPromotions.Contains(promotionDesignId);

    /// <summary>The player's membership; none without one.</summary>
    public OvPromotionDesign? GetCurrentVipLevel() => ShipManager.Instance.playerOvShip is not { } ship ? null
        : table.Rows.Where(level => level.PromotionType == PromotionType.VIP).OrderByDescending(level => level.OrderIndex)
            .FirstOrDefault(level => ExpressionHelper.EvaluateExpression(ship, UserManager.Instance.user, level.RequirementString));

    /// <summary>To be called when the player's ship or purchases have changed: what is valid is found out anew.</summary>
    public void ResetPromotionCache() => Pending.Note();

    /// <summary>The server looks through what the player has bought and repairs it.</summary>
    public void FixUserPromotions(OvsDownloadCompletionHandler? handler) => Pending.Fail(handler);
}
