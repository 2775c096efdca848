using Orvane.Game.Cosmetics;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Home.Menus.Skins;

/// <summary>Sells the sets of skins that a menu shows.</summary>
public sealed class SkinSetTill : Component
{
    /// <summary>The server has been asked to sell a set.</summary>
    public bool IsBusy { get; private set; }

    /// <summary>What the player can pay with. What they can't is marked on the prices.</summary>
    public (int, int, int, int) Purse =>
        (My.Purse.Ridudiv, My.Purse.Supplies, My.Ship.TotalGas, My.Ship.TotalMinerals);

    public void PurchaseSkin(SkinSet set) => PaymentHelper.Instance.Raise(this, set.Cost, () =>
    {
        IsBusy = true;
        // The second half of a double click would put the set on, which makes the room a building site.
        Stage.Pointer.SpendClick();
        SkinManager.Instance.PurchaseSkin(set.SkinSetId, bought =>
        {
            IsBusy = false;
            AlertController.ShowFailure(bought);
        });
    }, RidudivExchange.ShowRequired);
}
