/*
 * Tells whether a division ranks single players or whole fleets.
 */
namespace Orvane.Model.Shared.Enums;

public enum DivisionType
{
    None,
    Individual,
    Fleet,
}
