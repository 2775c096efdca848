/*
 * Tells battles apart; numbering jumps from PVE, 8, to NewLeague.
 */
namespace Orvane.Model.Shared.Enums;

public enum BattleType
{
    Unknown,
    PVP,
    PVPRevenge,
    PVPLocked,
    Mission,
    Alliance,
    Friendly,
    Raid,
    PVE,
    NewLeague = 1000001,
    NewLeagueBrawl,
}
