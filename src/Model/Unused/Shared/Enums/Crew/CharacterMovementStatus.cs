/*
 * Tells what a character is doing, from lift travel to attacks; Stand is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum CharacterMovementStatus
{
    Stand,
    Walking,
    WalkingToCenterPointToCallLift,
    MovingByLift,
    CallLift,
    WaitForLift,
    WalkToLift,
    RepairYourRoom,
    AttackEnemyRoom,
    AttackEnemyCharacter,
}
