/*
 * Holds a character's marks as bits; 0 means not favourite.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum CharacterFlags
{
    Favourite = 1 << 0,
}
