namespace Orvane.Game.Store.Bank;

/// <summary>What is in a pack or an offer, with the button that buys it.</summary>
public sealed class BankPurchaseInfoPanel : MenuPanel
{
    /// <summary>Closes the one that is open.</summary>
    public static void PurchaseCompleted() => Pending.Note();
}
