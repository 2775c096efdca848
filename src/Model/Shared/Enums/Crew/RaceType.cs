/*
 * Gives a character's race, with animals, aliens and robots included.
 */
namespace Orvane.Model.Shared.Enums;

public enum RaceType
{
    Unknown,
    Asian,
    White,
    Black,
    Animal,
    Alien,
    Robot,
}
