/*
 * Separates the standard league, which is the default, from the legendary.
 */
namespace Orvane.Model.Shared.Enums;

public enum LeagueType
{
    Standard,
    Legendary,
}
