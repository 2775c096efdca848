/*
 * Names what a lift is doing, with Stand as the default value 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum LiftStatus
{
    Stand,
    Moving,
    CarryingCharacter,
    WaitingForCharacterToGoIn,
    WaitingForCharacterToGoOut,
}
