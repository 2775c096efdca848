/*
 * Tells what one character did and suffered in a battle; IShipReport lists these, whichever form
 * the report has.
 */
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Shared.BattleReports;

public interface ICharacterReport
{
    bool isDead { get; }
    int teleports { get; }
    double damageHp { get; }
    double healedHp { get; }
    int collectionDesignId { get; }
    bool isInActiveCollection { get; }
    bool isAndroid { get; }
    bool abilityTriggered { get; }
    SpecialAbilityType specialAbilityType { get; }
}
