/*
 * Narrows a market search for resources, with All as the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterResourceType
{
    All,
    Mineral,
    Gas,
    Material,
}
