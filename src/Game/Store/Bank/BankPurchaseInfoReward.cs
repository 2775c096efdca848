namespace Orvane.Game.Store.Bank;

/// <summary>One line of what the player gets.</summary>
public sealed class BankPurchaseInfoReward : Component
{
    public void SetReward(OvResourceGroup resourceGroup, bool fleetGift) => Pending.Note();
}
