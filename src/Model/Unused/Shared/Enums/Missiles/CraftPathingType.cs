/*
 * Numbers its values plainly: Both is 2, not a combination of bits.
 */
namespace Orvane.Model.Shared.Enums;

public enum CraftPathingType
{
    Attack,
    Defend,
    Both,
}
