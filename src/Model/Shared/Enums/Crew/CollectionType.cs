/*
 * Tells whether a collection is made of characters or items.
 */
namespace Orvane.Model.Shared.Enums;

public enum CollectionType
{
    None,
    Character,
    Item,
}
