namespace Orvane.Game.Entities.Crew;

/// <summary>What the outline of a crew member tells.</summary>
public enum CharacterPartBorderColor
{
    Black = 0,
    Green = 1,
    Red = 2,
    DarkGreen = 3,
    Orange = 4,
    White = 5,
    Yellow = 6,
    DarkGrey = 7,
}
