/*
 * Sorts access into four kinds; an unset value is Private.
 */
namespace Orvane.Model.Shared.Enums;

public enum AccessType
{
    Private,
    Public,
    Business,
    System,
}
