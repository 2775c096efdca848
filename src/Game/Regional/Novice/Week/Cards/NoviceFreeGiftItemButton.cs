/*
 * Shows a gift with its price and the days until the ridudiv come back, and asks before it is
 * bought.
 */
using Orvane.Game.Regional.LiveOps.Windows;
using Orvane.Game.Regional.Novice.Week.Tables;

namespace Orvane.Game.Regional.Novice.Week.Cards;

/// <summary>A gift whose price comes back.</summary>
public sealed class NoviceFreeGiftItemButton : ActivityCell<FreeGiftDesign>
{
    private Text priceText = null!;
    private Button purchaseButton = null!;

    protected override void AskToBuy() => AskToBuy("星币购买", Record.Price.ToWholeString(), "星币");

    protected override void Fill(FreeGiftDesign gift)
    {
        base.Fill(gift);
        subtitleText.Value = "购买{0}天后返还星币".Translate(gift.returnDay);
        priceText.Value = gift.Price.ToWholeString();
        // An empty purchasedDate means not bought yet; any text in it shows the icon and turns the
        // button off.
        lockIcon.Active = gift.purchasedDate.Length > 0;
        purchaseButton.Interactable = !lockIcon.Active;
    }
}
