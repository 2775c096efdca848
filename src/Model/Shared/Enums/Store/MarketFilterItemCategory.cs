/*
 * Gives the market's main item categories, several of which have a MarketFilter enumeration of
 * their own for the finer choice.
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterItemCategory
{
    All,
    Equipment,
    Resources,
    Consumables,
    Rewards,
    Modules,
    Cosmetics,
    Blueprints,
}
