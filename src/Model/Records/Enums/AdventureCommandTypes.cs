namespace Orvane.Model.Records.Enums;

public enum AdventureCommandTypes
{
    Attack,
    Defend,
    Ability,
    Item,
    Wait,
    Escape,
}
