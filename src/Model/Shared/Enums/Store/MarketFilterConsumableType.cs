/*
 * Narrows a market search for consumables, from All (0) to Other (6).
 */
namespace Orvane.Model.Shared.Enums;

public enum MarketFilterConsumableType
{
    All,
    SpeedUps,
    Immunity,
    Training,
    Xp,
    Situation,
    Other,
}
