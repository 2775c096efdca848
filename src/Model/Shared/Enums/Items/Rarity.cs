/*
 * Ranks rarities upward; an unset value is Common, not None.
 */
namespace Orvane.Model.Shared.Enums;

public enum Rarity
{
    None = -1,
    Common,
    Elite,
    Unique,
    Epic,
    Hero,
    Special,
    Legendary,
}
