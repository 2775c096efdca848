using Orvane.Game.Home.Items;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Payments;
using Orvane.Game.Store;

namespace Orvane.Game.Home.Menus.Skins;

/// <summary>Buys the set of the chosen look.</summary>
public sealed partial class SkinPage
{
    public Button purchaseSkinButton = null!;
    public SceneObject purchaseSkinCostPanel = null!;
    public Template costTemplate = null!;

    public void PurchaseSkinClicked()
    {
        if (selectedSkin?.SkinSet is not { } set) return;
        SoundManager.Instance.PlaySound("Click.ogg");
        AlertController.ShowOptionPanel(set.SkinSetName ?? "", "Are you sure you want to purchase this Skin Set?".Translate(), () => PurchaseSkin(set), sprite: set.Sprite);
    }

    /// <summary>Resources that are missing can be bought, one after the other.</summary>
    private void PurchaseSkin(SkinSet set)
    {
        switch (set.Cost.Find(static entry => PaymentHelper.Instance.CurrencyLackAmount(entry) > 0))
        {
            case { resourceType: CurrencyType.Ridudiv } price:
                RidudivExchange.ShowInsufficientRidudivDialogue(price);
                break;
            case { resourceType: CurrencyType.Item } item:
                AlertController.ShowAlert("Items Required".Translate(), "You don't have enough {0} to make this purchase!"
                    .Translate($"<color=lime>{ItemManager.Instance.GetItemDesignByID(item.resourceId)?.ItemDesignName}</color>"), true);
                break;
            case { resourceType: CurrencyType.Gas or CurrencyType.Mineral or CurrencyType.Supply } resource:
                PaymentHelper.Instance.PurchaseResourceWithRidudiv(resource, new(Object, result =>
                {
                    if (result?.error is { } error) AlertController.ShowAlert("Oops".Translate(), error.Message, true);
                    else PurchaseSkin(set);
                }), ignoreServerCall: false);
                break;
            // Of what nothing can be offered for, the server knows more.
            default:
                isBusy = true;
                UserManager.Instance.PurchaseSkin(set.SkinSetId, bought => SkinPurchased(bought, set.Cost));
                break;
        }
    }

    private void SkinPurchased(Outcome bought, List<OvResourceGroup> cost)
    {
        if (!bought.Succeeded) SimpleManager.ReloadAfter(bought);
        else cost.ForEach(static entry => PaymentHelper.Instance.MakeAPayment(entry));
        isBusy = false;
    }

    private void ShowSkinPrice(SkinSet set)
    {
        SharedManager.Instance.DestroyAllChildObjects(purchaseSkinCostPanel);
        foreach (OvResourceGroup entry in set.Cost)
        {
            CostButtonUI price = costTemplate.Create<CostButtonUI>(purchaseSkinCostPanel);
            price.InitializeCost(entry);
            // A press on the price buys, too.
            price.Object.AcceptsPointer = false;
            price.text.Color = PaymentHelper.Instance.CurrencyLackAmount(entry) > 0 ? PriceColor.TooDear : Color.White;
        }
    }
}
