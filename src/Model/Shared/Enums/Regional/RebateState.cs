namespace Orvane.Model.Shared.Enums;

/// <summary>What the activity that pays some money back has for a player today.</summary>
public enum RebateState
{
    PurchasesCount = 1,
    NothingComes = 2,
    Waits = 3,
    Taken = 4,
}
