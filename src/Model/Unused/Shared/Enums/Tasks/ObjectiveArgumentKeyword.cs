/*
 * Pairs objective keywords with their WireText, which is the member's name in lower case as far as
 * LootResourceAmount.
 */
namespace Orvane.Model.Shared.Enums;

public enum ObjectiveArgumentKeyword
{
    [WireText("none")] None,
    [WireText("enemycrewdeathcount")] EnemyCrewDeathCount,
    [WireText("revengebattlecount")] RevengeBattleCount,
    [WireText("cloakcount")] CloakCount,
    [WireText("repairroomcount")] RepairRoomCount,
    [WireText("teleportcrewcount")] TeleportCrewCount,
    [WireText("healcrewhpcount")] HealCrewHpCount,
    [WireText("totalcrewdamage")] TotalCrewDamage,
    [WireText("lootresourceamount")] LootResourceAmount,
    /// <summary>
    /// From here on no WireText holds a text fixed when a member is renamed.
    /// </summary>
    WinPVPBattleCount,
    WinGroundBattleCount,
    WinDailyMissionCount,
    WinChallengeEvent,
    WinMissionDesign,
    DestroyShipOfRace,
}
