/*
 * Gives a skin one state at a time, as these aren't bits.
 */
namespace Orvane.Model.Shared.Enums;

public enum UGCSkinFlagEnum
{
    Draft,
    Review,
    Approved,
    Block,
    MigratedToDesign,
}
