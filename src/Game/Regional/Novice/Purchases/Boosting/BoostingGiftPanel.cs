using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;

namespace Orvane.Game.Regional.Novice.Purchases.Boosting;

/// <summary>
/// Packs that help a ship of a certain size along. The player chooses
/// a set and leafs through it; one without any packs left is gone.
/// </summary>
public sealed class BoostingGiftPanel : Component
{
    private ScrollList BoostingGiftMenuItemTrans = null!;
    private BoostingGiftPagePanel pages = null!;
    private BoostingGiftDesign? shown;

    private static BoostingGiftDesign[] Sets =>
        [.. (ActivityManager.Instance.boostingGiftData?.Data ?? []).Where(static set => GiftsOf(set).Length > 0)];

    /// <summary>Whoever comes back from another tab begins with the first set again.</summary>
    protected override void OnEnable() => UpdateView();

    protected override void Start() =>
        Follow(static () => Sets.SelectMany(GiftsOf).Select(static gift => gift.Promotion!.PromotionDesignId).ToArray(),
            _ => UpdateView(), 1);

    private void UpdateView()
    {
        BoostingGiftDesign[] sets = Sets;
        BoostingGiftMenuItemTrans.Show(sets, set =>
        {
            if (set != shown) LoadGiftItem(set);
        });
        if (sets.Length == 0) pages.Show([]);
        else LoadGiftItem(sets[0]);
    }

    private void LoadGiftItem(BoostingGiftDesign set)
    {
        shown = set;
        BoostingGiftMenuItemTrans.Chosen = set;
        pages.Show(GiftsOf(set));
    }

    private static BankOffer[] GiftsOf(BoostingGiftDesign set) =>
    [
        .. set.PromotionDesignIDs.Select(PromotionManager.Instance.GetValidPromotionByPromotionDesignId).OfType<OvPromotionDesign>()
            .Where(static offer => offer.PromotionType == PromotionType.BoostingGift)
            .Select(offer => new BankOffer(offer.PackId, offer) { Requirement = set.RequirementString ?? "" }),
    ];
}
