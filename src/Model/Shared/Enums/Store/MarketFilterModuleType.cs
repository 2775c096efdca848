/*
 * Narrows a market search for modules, from All (0) to Turret (4).
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterModuleType
{
    All,
    Trap,
    Barrier,
    Sprinkler,
    Turret,
}
