/*
 * Combines what may be done with an item design and where it can be won. The bits add up:
 * AllowTrading with Consumable is 1 + 64 = 65.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum ItemDesignFlagType
{
    None,
    AllowTrading = 1 << 0,
    DropshipReward = 1 << 1,
    ChallengeReward = 1 << 2,
    PvpReward = 1 << 3,
    InstantReward = 1 << 4,
    MissionReward = 1 << 5,
    Consumable = 1 << 6,
    AlignToTop = 1 << 7,
    AllowDonation = 1 << 8,
    Giftable = 1 << 9,
    UseOnCrew = 1 << 10,
    RecyclingBuild = 1 << 11,
    UsedItem = 1 << 12,
    AllowManufacture = 1 << 13,
    TaskPrize = 1 << 14,
    UniqueContentReward = 1 << 15,
    UseOnRoom = 1 << 16,
    DontShowRewards = 1 << 17,
}
