/*
 * Selects which recorded series is meant, with Unknown as the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum HistoryType
{
    Unknown,
    SystemAverageCredits,
    ItemPrices,
    UserTrophy,
    UserRidudiv,
    ItemsInCirculation,
    AllianceTrophy,
}
