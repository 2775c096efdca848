/*
 * Holds a war's state or outcome in one value, Playing being 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum AllianceWarStatus
{
    Playing,
    AttackingAllianceWin,
    DefendingAllianceWin,
    Draw,
}
