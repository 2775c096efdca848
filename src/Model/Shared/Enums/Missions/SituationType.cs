/*
 * Tells where a situation comes from; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum SituationType
{
    None,
    Environmental,
    User,
}
