/*
 * Tells what a character is doing; an unset value means Stand.
 */
namespace Orvane.Model.Shared.Enums;

public enum CharacterStatus
{
    Stand,
    Move,
    Action,
    Attack,
    Lift,
}
