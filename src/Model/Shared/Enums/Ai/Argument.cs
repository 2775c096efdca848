/*
 * Names what an argument concerns; All is 0, the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum Argument
{
    All,
    Power,
    Target,
    Item,
}
