namespace Orvane.Model.Shared.Enums;

/// <summary>What the month card has for a player today.</summary>
public enum MonthCardState
{
    NoCard = 1,
    Waits = 2,
    Taken = 3,
}
