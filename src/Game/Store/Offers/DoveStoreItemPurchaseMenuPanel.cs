namespace Orvane.Game.Store.Offers;

/// <summary>Asks before a prize of the tournament's shop is bought.</summary>
public sealed class DoveStoreItemPurchaseMenuPanel : MenuPanel<RewardDesign>
{
    public Action? purchaseAction, cancelAction;
}
