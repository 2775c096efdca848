/*
 * Names the value in which two states of a battle differ, so a mismatch can be pinned down.
 */
namespace Orvane.Model.Shared.Enums;

public enum SyncErrorType
{
    None,
    HP,
    Shield,
    PositionX,
    PositionY,
    Exist,
    RoomStatus,
    RoomRow,
    CapacityUsed,
    TargetId,
    AssignedPower,
    Progress,
    Level,
    Stamina,
    CurrentRoom,
    Fatigue,
    Speed,
    ArrivedFrame,
    OriginRoom,
    ActionFrame,
}
