/*
 * Tells what a draw yields; None, the default, yields nothing.
 */
namespace Orvane.Model.Shared.Enums;

public enum DrawType
{
    None,
    Character,
}
