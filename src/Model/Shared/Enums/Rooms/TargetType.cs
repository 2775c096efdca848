/*
 * Says what is aimed at, from None (0) to Craft (3).
 */
namespace Orvane.Model.Shared.Enums;

public enum TargetType
{
    None,
    SingleRoom,
    RandomRoom,
    Craft,
}
