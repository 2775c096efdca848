namespace Orvane.Model.Shared.Enums;

/// <summary>What the home scene's column of activities has buttons for.</summary>
public enum ChinaActivityType
{
    None = 0,
    RiduDivStore = 1,
    Theme = 2,
    DysonSphere = 3,
    PurchasePanel = 4,
    NovicePanel = 5,
    StarPartyPanel = 6,
    FirstSale = 999,
    BankPanel = 1000,
    DoveStore = 1001,
    HaoPingPanel = 1002,
    Max = 1003,
}
