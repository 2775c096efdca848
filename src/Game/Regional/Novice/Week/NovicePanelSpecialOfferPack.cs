/*
 * Splits the offers of the current day into two lists, by whether they are tied to a store
 * promotion. Start follows the open tab for the colours of the captions, and the reply together
 * with the day for the lists. Packs without a promotion are requested directly; the others go
 * through the store, and a purchase that succeeds asks for the offers' info again.
 */
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The offers of the day, some for ridudiv and some for money.</summary>
public sealed class NovicePanelSpecialOfferPack : NoviceActivityBasePanel
{
    private static readonly Color openInk = Color.Parse("#96fcff"), ink = Color.Parse("white");

    private readonly Text[] pageTexts = [];
    private Tabs tabs = null!;
    private ScrollList ridudivStoreContainer = null!, rmbStoreContainer = null!;
    private SceneObject noRidudivPacks = null!, noRmbPacks = null!;

    protected override void OnEnable()
    {
        // Each time the panel is enabled it returns to the first tab; nothing is opened when that
        // one is already showing.
        if (tabs.Page > 0) tabs.Open(0);
    }

    protected override void Start()
    {
        Follow(() => tabs.Page, page =>
        {
            for (int i = 0; i < pageTexts.Length; i++) pageTexts[i].Color = i == page ? openInk : ink;
        });
        // The day is part of the followed value, so a new day changes the lists even when the
        // reply stays the same.
        Follow(static () => (Week.GetNoviceSpecialOfferPackInfo, Week.GetNoviceDay()), _ =>
        {
            SpecialOfferPackDesign[] today = [.. Week.GetNoviceSpecialOfferPackData.Rows()
                .Where(static pack => pack.day == Week.GetNoviceDay())];
            Show(ridudivStoreContainer, noRidudivPacks, today.Where(static pack => pack.PromotionId == 0),
                static pack => Week.NoviceSpecialOfferPackReceive(pack.Reg7SpecialOfferPackDesignID));
            Show(rmbStoreContainer, noRmbPacks, today.Where(static pack => pack.PromotionId != 0), OnPurchasePack);
        });
    }

    private static void Show(ScrollList list, SceneObject none, IEnumerable<SpecialOfferPackDesign> some,
        Action<SpecialOfferPackDesign> buy)
    {
        // The filter is run once here, so the list and the check for emptiness work on the same
        // packs.
        SpecialOfferPackDesign[] packs = [.. some];
        list.Show(packs, buy);
        none.Active = packs.Length == 0;
    }

    /// <summary>The store sells the packs, and tells the server of it.</summary>
    private static void OnPurchasePack(SpecialOfferPackDesign pack)
    {
        // Without a valid promotion for the id, the tap does nothing.
        if (PromotionManager.Instance.GetValidPromotionByPromotionDesignId(pack.PromotionId) is { } offer)
            Till.Buy(offer.ProductKey, offer, static bought =>
            {
                // A failed purchase leaves the info as it was. After a success, a new reply
                // reaches the lists through Follow in Start.
                if (bought.Succeeded) Week.RequestNoviceSpecialOfferPackInfo(null);
            });
    }
}
