using Orvane.Game.Cosmetics;
using Orvane.Game.Home.Items;
using Orvane.Game.Home.Rooms.Ships;
using Orvane.Game.Net.Account;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Home.Menus.Skins;

/// <summary>Sells the sets of skins that a menu shows.</summary>
public sealed class SkinSetTill : Component
{
    /// <summary>The server has been asked to sell one.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>What the player can pay with. What they can't is marked on the prices.</summary>
    public (int, int, int, int) Purse => (UserManager.Ridudiv, UserManager.Supplies, ShipManager.Instance.PlayerShip.TotalGas, ShipManager.Instance.PlayerShip.TotalMinerals);

    /// <summary>Resources that are missing can be bought on the way, one after the other.</summary>
    public void PurchaseSkin(SkinSet set)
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
                PaymentHelper.Instance.PurchaseResourceWithRidudiv(resource, this.WhileHere(bought =>
                {
                    if (bought.Succeeded) PurchaseSkin(set);
                    else AlertController.ShowFailure(bought);
                }));
                break;
            // Of what nothing can be offered for, the server knows more.
            default:
                IsBusy = true;
                SkinManager.Instance.PurchaseSkin(set.SkinSetId, bought => SkinPurchased(bought, set));
                break;
        }
    }

    private void SkinPurchased(Outcome bought, SkinSet set)
    {
        IsBusy = false;
        if (bought.Succeeded) set.Cost.ForEach(static entry => PaymentHelper.Instance.MakeAPayment(entry));
        else SimpleManager.ReloadAfter(bought);
    }
}
