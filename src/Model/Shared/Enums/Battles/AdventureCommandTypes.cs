/*
 * Lists the moves of an adventure; an unset value means Attack.
 */
namespace Orvane.Model.Shared.Enums;

public enum AdventureCommandTypes
{
    Attack,
    Defend,
    Ability,
    Item,
    Wait,
    Escape,
}
