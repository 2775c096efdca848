/*
 * Narrows a market search for rewards to Lottery or Loot, or All by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterRewardType
{
    All,
    Lottery,
    Loot,
}
