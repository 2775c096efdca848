/*
 * Follows a casino match from None through Playing to Finalised, 0 to 2.
 */
namespace Orvane.Model.Shared.Enums;

public enum CasinoMatchStatus
{
    None,
    Playing,
    Finalised,
}
