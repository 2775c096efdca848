/*
 * Tells whether something still stands; an unset value means Alive.
 */
namespace Orvane.Model.Shared.Enums;

public enum Status
{
    Alive,
    Destroyed,
}
