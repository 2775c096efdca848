/*
 * Names the two groups of a split test; AGroup is 0, so an unset value means it.
 */
namespace Orvane.Model.Designs.Enums;

public enum ABTestGroup
{
    AGroup,
    BGroup,
}
