namespace Orvane.Game.Store.Bank;

/// <summary>How the buttons of the bank are paid for.</summary>
public enum BankPurchaseButtonType
{
    IAPP = 0,
    CHINA = 1,
    STEAM = 2,
    TRAIL = 3,
    TEST = 4,
}
