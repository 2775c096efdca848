/*
 * Gives read access to two private counters of a battle character.
 */
namespace Orvane.Model.Records.Crew;

public sealed partial class OvBattleCharacter
{
    public int PreventStatusCount => _preventStatusCount;
    public int DamageReductionTimeCount => _damageReductionTimeCount;
}
