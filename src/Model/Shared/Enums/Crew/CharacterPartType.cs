/*
 * Names the three parts from which a character is put together.
 */
namespace Orvane.Model.Shared.Enums;

public enum CharacterPartType
{
    Head,
    Body,
    Leg,
}
