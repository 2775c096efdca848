/*
 * Tells normal grids from resource grids; an unset value is None.
 */
namespace Orvane.Model.Shared.Enums;

public enum GridType
{
    None,
    Normal,
    Resource,
}
