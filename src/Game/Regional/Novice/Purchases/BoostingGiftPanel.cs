using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Packs that help a ship of a certain size along. Each set has a heading, as long as something is left of it.</summary>
public sealed class BoostingGiftPanel : Component
{
    private ScrollList GiftItemTrans = null!;

    private static IEnumerable<ListPart<BankOffer>> Sets => (ActivityManager.Instance.boostingGiftData?.Data ?? []).Select(static set => new ListPart<BankOffer>(set.Title ?? "",
        [.. set.PromotionDesignIDs.Select(PromotionManager.Instance.GetValidPromotionByPromotionDesignId).OfType<OvPromotionDesign>().Where(static offer => offer.PromotionType == PromotionType.BoostingGift)
            .Select(offer => new BankOffer(offer.PackId, offer) { Requirement = set.RequirementString ?? "" })]));

    protected override void Start() => Follow(static () => string.Join(' ', Sets.SelectMany(static set => set.Records).Select(static offer => offer.Promotion!.PromotionDesignId)), _ => GiftItemTrans.Show(Sets), 1);
}
