/*
 * Chooses one visibility rule; the values are consecutive, not bits, so 3 is AlwaysShow and no
 * combination of 1 and 2.
 */
namespace Orvane.Model.Shared.Enums;

public enum VisibilityFlags
{
    None,
    HideWhenNotSatisfied,
    ShowWhenNotSatisfied,
    AlwaysShow,
    AlwaysHide,
}
