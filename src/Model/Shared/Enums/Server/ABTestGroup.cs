/*
 * Splits users into two test groups; an unset value falls into AGroup.
 */
namespace Orvane.Model.Shared.Enums;

public enum ABTestGroup
{
    AGroup,
    BGroup,
}
