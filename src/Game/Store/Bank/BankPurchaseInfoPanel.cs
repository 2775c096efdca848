using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Offers;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.Store.Bank;

/// <summary>What is in a pack or an offer, with the button that buys it.</summary>
public sealed class BankPurchaseInfoPanel : MenuPanel<BankOffer>
{
    private Text subtitleText = null!, descriptionText = null!, purchaseButtonText = null!, purchaseTimeText = null!,
        fleetGiftInfoText = null!;
    private SceneObject frame = null!;
    private Button purchaseButton = null!;
    private ScrollList rewardsPanel = null!;
    private bool stopClose;

    protected override BankOffer Sample =>
        PromotionManager.Instance.GetValidSpecialPromotion() is { } offer ? new(offer.PackId, offer) : new("500ridudiv");

    public override void ShowMenu()
    {
        base.ShowMenu();
        OfferFrames frames = OfferFrames.Of(Subject.Ridudiv > 0 ? null : Subject.Promotion);
        frame.SetFrame(SpriteManager.GetSpriteByKey(frames.Card));
        purchaseButton.Object.SetFrame(SpriteManager.GetSpriteByKey(frames.Button));
        titleText!.Value = Subject.Title;
        Follow(() => Subject.PriceText, price => purchaseButtonText.Value = price, 1);
        LiveOps sale = SettingsManager.Instance.liveOps;
        subtitleText.Value = Subject.Promotion?.SubTitle ?? sale.SaleTitle;
        bool hasNewcomer = Subject.Contents.Exists(static reward => reward.resourceType == CurrencyType.Character);
        descriptionText.Value = Subject.Promotion?.Description ?? (hasNewcomer ? CrewTolls.Hire(My.Ship).Binds : null)
            ?? "More comes with this pack than usual. Soon it will be as it always was.".Translate();
        OvResourceGroup? gift = Subject.FleetGift;
        fleetGiftInfoText.Object.Active = gift != null;
        rewardsPanel.Show([.. Subject.Contents.Select(static reward => new BankReward(reward)),
            .. gift == null ? [] : new BankReward[] { new(gift, IsForFleet: true) }]);
        if (Subject.SecondsLeft > 0) Follow(() => Subject.SecondsLeft, CountDown);
    }

    /// <summary>Not while a purchase is under way.</summary>
    public override void CloseMenu(Action? endAction)
    {
        if (!stopClose) base.CloseMenu(endAction);
    }

    public void PurchaseButtonClicked()
    {
        if (Subject.Chosen is { } chosen)
        {
            CloseMenu(chosen);
            return;
        }
        stopClose = true;
        Subject.Paying?.Invoke();
        Till.Buy(Subject.ProductId, Subject.Promotion, Subject.Paid + this.WhileHere(_ =>
        {
            stopClose = false;
            CloseMenu();
        }));
    }

    private void CountDown(int left)
    {
        purchaseTimeText.Value = "{0} Left".Translate(SharedManager.Instance.ConvertTimeToString(left));
        if (left == 0) CloseMenu();
    }
}
