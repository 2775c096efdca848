/*
 * Shows an offer that is paid either with ridudiv or with money, and sends a click the matching
 * way. CostsMoney decides between them for both the icon and the question.
 */
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Regional.Novice.Week.Tables;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.Novice.Week.Cards;

/// <summary>An offer of the day, for ridudiv or money.</summary>
public sealed class NoviceSpecialOfferPackItemButton : ActivityCell<SpecialOfferPackDesign>
{
    private Button purchaseButton = null!;
    private SceneObject iconImg = null!;
    private Text buttonText = null!;

    /// <summary>
    /// A PromotionId of 0 marks an offer for ridudiv.
    /// </summary>
    private bool CostsMoney => Record.PromotionId != 0;

    /// <summary>
    /// Falls back to the record's own price when no promotion is found for the id.
    /// </summary>
    private string PriceText => PromotionManager.Instance.GetPromotionDesignByID(Record.PromotionId) is { } offer
        ? Till.LabelOf(offer) : Record.Price.ToWholeString();

    /// <summary>The store itself asks whether the player is sure.</summary>
    protected override void AskToBuy()
    {
        if (CostsMoney) Pick();
        else AskToBuy("星币购买", Record.Price.ToWholeString(), "星币");
    }

    protected override void Fill(SpecialOfferPackDesign pack)
    {
        base.Fill(pack);
        purchaseButton.Interactable = pack.state == (int)RewardState.Ready;
        lockIcon.Active = pack.state == (int)RewardState.Taken;
        iconImg.Active = !CostsMoney;
        buttonText.Value = PriceText;
    }

    /// <summary>
    /// The promotion can become known after Fill has run, so the label is watched and written
    /// again.
    /// </summary>
    protected override void Start() => Follow(() => PriceText, price => buttonText.Value = price, 1);
}
