using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.LiveOps.Windows;

/// <summary>The card of something that an activity brings or sells.</summary>
public abstract class ActivityCell<T> : ListRow<T> where T : ActivityEntry
{
    private Text titleText = null!;
    private Image itemIcon = null!;
    private RewardCells promoContent = null!, onlyGood = null!;

    protected Text subtitleText = null!;

    /// <summary>Covers what the player has had already.</summary>
    protected SceneObject lockIcon = null!;

    public void ButtonClicked()
    {
        SoundManager.Click();
        AskToBuy();
    }

    protected override void Fill(T offer)
    {
        titleText.Value = offer.Title ?? "";
        itemIcon.SetPicture(offer.PurchaseSprite ?? offer.IconSprite);
        promoContent.ShowBelow(itemIcon, onlyGood, offer.Rewards);
    }

    /// <summary>Asks whether the player wants the offer at its price.</summary>
    protected virtual void AskToBuy() => Pick();

    /// <summary>Whoever says yes has picked the card that was asked about.</summary>
    protected void AskToBuy(string title, string? price, string currency) =>
        AlertController.ShowOptionPanel(title.Translate(),
            "Are you sure you want to purchase {0} for {1} {2}?".Translate(Record.Title ?? "", price ?? "", currency.Translate())
                + MerchantDeal.PackHint(Record.Rewards),
            Picking());
}
