/*
 * Names what a hazard inflicts; None, the default, inflicts nothing.
 */
namespace Orvane.Model.Shared.Enums;

public enum HazardType
{
    None,
    EMP,
    Fire,
    Freeze,
}
