/*
 * Combines the ships and battles a situation affects: attackers in PvP make 5.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum SituationDesignFlag
{
    None,
    AffectAttackingShip = 1 << 0,
    AffectDefendingShip = 1 << 1,
    AffectPvP = 1 << 2,
    AffectPvE = 1 << 3,
    Votes = 1 << 4,
    AffectTournament = 1 << 5,
}
