/*
 * Narrows a market search for blueprints; All, the default, is 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterBlueprintType
{
    All,
    Room,
    Ship,
    AI,
}
