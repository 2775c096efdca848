using Orvane.Game.Galaxy.Panels;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Offers;

namespace Orvane.Game.Store.Visitors.Merchants;

/// <summary>The cargo ship's hold: a few boxes, each for sale once a day.</summary>
public sealed class CargoShipPanel : MerchantPanel
{
    private static readonly DailyRewardStatus[] boxes = [DailyRewardStatus.Cargo1, DailyRewardStatus.Cargo2,
        DailyRewardStatus.Cargo3, DailyRewardStatus.Cargo4];

    private SceneObject hold = null!;
    private Template cargoBoxTemplate = null!;

    private static (string, string) Goods => (Offers.CargoItemsString, Offers.CargoPricesString);

    public override void ShowMenu()
    {
        Setting? look = SettingsManager.Instance.settings;
        interior.SetImageSprite(look?.MerchantShipInteriorSprite ?? SpriteManager.GetSpriteByKey("Bank-Ship_inside"));
        exterior.SetImageSprite(look?.MerchantShipExteriorSprite ?? SpriteManager.GetSpriteByKey("Bank-Ship"));
        base.ShowMenu();
        Follow(static () => Goods, _ =>
        {
            SharedManager.Instance.DestroyAllChildObjects(hold);
            foreach ((DailyRewardStatus box, (OvResourceGroup reward, OvResourceGroup cost))
                in boxes.Zip(Offers.CargoItems.Zip(Offers.CargoPrices)))
                Show(box, reward, cost);
        });
    }

    private void Show(DailyRewardStatus box, OvResourceGroup reward, OvResourceGroup cost)
    {
        GalaxyMerchantPurchase offer = cargoBoxTemplate.Create<GalaxyMerchantPurchase>(hold);
        offer.Object.Name = $"{box}";
        offer.InitializePurchase(reward, cost, 0, () => BuyItem(box, reward, cost), isVIP: false);
        bool wasForSale = false;
        offer.Follow(() => My.User.UserHasDailyRewardStatus(box), isSold =>
        {
            offer.ShowState(isSold, tellsLimit: false);
            offer.quantityText.Object.Active = offer.purchaseButton.Object.Active = !isSold;
            SceneObject goods = offer.purchaseIcon.Object;
            if (isSold && wasForSale) TakeOut(goods);
            else (goods.Alpha, goods.Box.Offset) = (isSold ? 0 : 1, default);
            wasForSale = !isSold;
        });
        offer.Follow(() => Usefulness.WhyNot(My.Ship, reward), hint => offer.hintText!.Value = hint?.Title.Translate() ?? "", 1);
        offer.Follow(() => PaymentHelper.Instance.CurrencyLackAmount(cost), _ =>
        {
            offer.UpdateUI();
            offer.quantityText.Value = $"x{reward.quantity.ToWholeString()}";
            offer.costText.Value = cost.quantity.ToAmountString();
        });
    }

    /// <summary>The player sees it leave the box.</summary>
    private static void TakeOut(SceneObject goods)
    {
        const float Seconds = 1, Way = 25;
        goods.Slide(new(-Way, 0), Seconds);
        goods.Fade(0, Seconds).With(Ease.In);
    }

    private void BuyItem(DailyRewardStatus box, OvResourceGroup reward, OvResourceGroup cost)
    {
        if (Errand.IsAbout(box)) return;
        (string, string) today = Goods;
        if (cost.resourceType == CurrencyType.Item && PaymentHelper.Instance.CurrencyLackAmount(cost) > 0)
            AlertController.ShowAlert("Not enough resources".Translate(), MerchantDeal.TellLack(cost));
        else if (MerchantDeal.MayHave(reward))
            MerchantDeal.Settle(this, cost, reward, () => ConfirmBuyItem(box, reward), () => Goods == today);
    }

    /// <summary>What was bought and paid comes with the answer.</summary>
    private static void ConfirmBuyItem(DailyRewardStatus box, OvResourceGroup reward) =>
        RewardManager.Instance.CollectDailyReward(box, reward.resourceId,
            AlertController.WaitThen<CollectDailyRewardResponse>(static _ => SoundManager.Instance.PlaySound("ridudiv.ogg")));
}
