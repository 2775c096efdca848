/*
 * Names whose state a condition looks at. None is 6, so an unset value means YourShip.
 */
namespace Orvane.Model.Shared.Enums;

public enum ConditionTypeCategory
{
    YourShip,
    YourRoom,
    YourCharacter,
    EnemyShip,
    EnemyRoom,
    EnemyCharacter,
    None,
    Current,
    EnemyCraft,
    TargetRoom,
    YourCraft,
    CurrentRoom,
    OriginRoom,
    AllEnemyRoom,
    AllFriendlyRoom,
    YourMissiles,
    EnemyMissiles,
}
