namespace Orvane.Game.Store.Bank;

/// <summary>An offer of the regional edition for which the ship has to be large enough.</summary>
public sealed class BankPanelChinaLevelGiftPurchaseButton : BankPanelPurchaseButton
{
    public bool IsMeetTheRequirements() => Pending.Noted(false);
}
