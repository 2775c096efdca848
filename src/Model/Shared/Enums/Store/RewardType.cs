/*
 * Names where a reward comes from, with None as the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum RewardType
{
    None,
    FrequentFlyer,
    Tournament,
    BattlePassStandard,
    BattlePassPremium,
}
