/*
 * Says what a player wants in return for watching a reward video, from None (0) to RepairShipHp
 * (8).
 */
namespace Orvane.Model.Shared.Enums;

public enum RewardVideoIntention
{
    None,
    Ridudiv,
    RushRoomConstruction,
    RushRoomManufacture,
    RushResearch,
    RushShipUpgrade,
    MiningBoost,
    BoostGauge,
    RepairShipHp,
}
