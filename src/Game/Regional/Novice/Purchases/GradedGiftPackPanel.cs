/*
 * Lists the level packs on sale and shows the player's VIP level on a button. Start follows the
 * two apart from each other, so a new level doesn't rebuild the list.
 */
using Orvane.Game.Competition.Tournaments;
using Orvane.Game.Store;
using Orvane.Game.Store.Bank;

namespace Orvane.Game.Regional.Novice.Purchases;

/// <summary>Packs for each size that the player's ship reaches.</summary>
public sealed class GradedGiftPackPanel : Component
{
    private ScrollList bankMenuSpecialContainer = null!;
    private SceneObject vipButton = null!;
    private Image vipIcon = null!;
    private Text vipNameText = null!;

    /// <summary>
    /// Sorted by id, so the same packs give the same sequence of ids to follow, in whatever order
    /// the manager returns them.
    /// </summary>
    private static IEnumerable<OvPromotionDesign> Offers => PromotionManager.Instance.GetAllValidPromotions()
        .Where(static offer => offer.PromotionType == PromotionType.LevelGift).OrderBy(static offer => offer.PromotionDesignId);

    public void ShowRewardStore() => TournamentRewardShopMenuPanel.Open();

    protected override void Start()
    {
        Follow(static () => Offers.Select(static offer => offer.PromotionDesignId).ToArray(),
            _ => bankMenuSpecialContainer.Show([new ListPart<BankOffer>("等级礼包".Translate(),
                [.. Offers.Select(static offer => new BankOffer(offer.PackId, offer))])]), 1);
        Follow(static () => PromotionManager.Instance.GetCurrentVipLevel(), level =>
        {
            // Without a level the button is hidden and the name emptied, so no earlier level stays
            // in the text.
            vipButton.Active = level != null;
            vipIcon.SetPicture(level?.IconSprite);
            vipNameText.Value = level?.Title ?? "";
        }, 1);
    }
}
