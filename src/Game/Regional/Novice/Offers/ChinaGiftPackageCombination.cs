/*
 * Fills a fixed row of places with one valid offer from each group of a popup configuration and
 * shows a lock where a group has none. Offers is worked out anew at each reading; Start watches
 * the ids and passes a changed set to UpdateView. A click goes through Purchase, which reports it
 * and then starts the payment. The card in the best place grows in when it is first filled and
 * again after a successful purchase there.
 */
using System.Globalization;
using Orvane.Game.Regional.Channel;
using Orvane.Game.Regional.LiveOps.Popups;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Offers;

/// <summary>Offers that belong together: the first that can be had now of each group, and a lock where there is none.</summary>
public sealed class ChinaGiftPackageCombination : MenuPanel
{
    /// <summary>The last place is the best one. It makes an entrance, and another one for whoever buys there.</summary>
    private const int RewardPlace = 2;

    private const float PresentingSeconds = 0.4f;

    public GiftPopupConfigDesign? giftPopupConfigDesign;
    public GiftPackageCombinationPanelEnum panelEnum;

    private readonly BankPanelPurchaseButton[] gifts = [];
    private readonly SceneObject[] giftLocks = [];

    /// <summary>The valid offers, none of them twice.</summary>
    private OvPromotionDesign?[] Offers
    {
        get
        {
            // There is one entry for each place, null where nothing was found, so UpdateView can
            // use the same index for gifts, locks and offers.
            OvPromotionDesign?[] found = new OvPromotionDesign?[gifts.Length];
            GiftPromotionDesign[] groups = giftPopupConfigDesign?.giftPromotionDesignList ?? [];
            // Groups beyond the number of places are ignored. Earlier groups choose first: if
            // groups one and two both begin with offer 7, the first takes it and the second moves
            // on to its next valid id.
            for (int i = 0; i < Math.Min(groups.Length, found.Length); i++)
                found[i] = groups[i].idList.Select(PromotionManager.Instance.GetValidPromotionByPromotionDesignId)
                    .FirstOrDefault(offer => offer != null && !found.Contains(offer));
            return found;
        }
    }

    protected internal override void TakeSample() => giftPopupConfigDesign = new()
    {
        giftPromotionDesignList = [.. PromotionManager.Instance.GetAllValidPromotions().Take(2)
            .Select(static offer => new GiftPromotionDesign { idList = [offer.PromotionDesignId] })],
    };

    protected override void Start() =>
        Follow(() => Offers.Select(static offer => offer?.PromotionDesignId).ToArray(), _ => UpdateView(Offers), 1);

    private void UpdateView(OvPromotionDesign?[] offers)
    {
        for (int i = 0; i < gifts.Length; i++)
        {
            gifts[i].Object.Active = offers[i] != null;
            giftLocks[i].Active = offers[i] == null;
            if (offers[i] is not { } offer) continue;
            // Must be read before Show gives the button a record, or the place would never count
            // as new.
            bool isBest = i == RewardPlace, isNew = gifts[i].Record == null;
            gifts[i].Show(new BankOffer(offer.PackId, offer)
            {
                Sell = () => Purchase(offer, isBest),
                CellFrame = OfferFrames.Of(null).Cell,
            }, null);
            if (isBest && isNew) PresentBest();
        }
    }

    private void Purchase(OvPromotionDesign offer, bool isBest)
    {
        // The click is reported before the payment starts, so it counts whether or not the player
        // goes on to pay.
        BaseChannelSDK.Instance.ReportGiftPopUpBuriedPoint(GiftPopUpEnum.GiftPackageCombination,
            panelEnum == GiftPackageCombinationPanelEnum.Login ? GiftPopUpSourceEnum.Login : GiftPopUpSourceEnum.EnterBank,
            GiftRules.ConditionOf(giftPopupConfigDesign!), offer.PromotionDesignId.ToString(CultureInfo.InvariantCulture),
            BuriedPointEnum.ClickGiftPopUP);
        Till.Buy(offer.ProductKey, offer, bought =>
        {
            if (isBest && bought.Succeeded && this.Exists()) PresentBest();
        });
    }

    private void PresentBest()
    {
        SceneObject card = gifts[RewardPlace].Object;
        // The card starts at scale zero and grows to full size, so each call plays the entrance
        // from the beginning.
        card.Box.Scale = default;
        card.Grow(1, PresentingSeconds);
    }
}
