/*
 * Names what a task's objective counts or demands, such as crew healed or battles won; the values
 * run from None (0) to DestroyShipOfRace (14).
 */
namespace Orvane.Model.Shared.Enums;

public enum ObjectiveArgumentKeyword
{
    None,
    EnemyCrewDeathCount,
    RevengeBattleCount,
    CloakCount,
    RepairRoomCount,
    TeleportCrewCount,
    HealCrewHpCount,
    TotalCrewDamage,
    LootResourceAmount,
    WinPVPBattleCount,
    WinGroundBattleCount,
    WinDailyMissionCount,
    WinChallengeEvent,
    WinMissionDesign,
    DestroyShipOfRace,
}
