/*
 * Tells the kinds of game entity apart; an unset value reads as Ship.
 */
namespace Orvane.Game.Entities;

public enum GameEntityType
{
    Ship = 0,
    Room = 1,
    Character = 2,
    AdventureCharacter = 3,
    Pet = 4,
    Laser = 5,
    Rocket = 6,
    Craft = 7,
    Module = 8,
    Other = 9,
}
