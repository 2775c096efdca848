/*
 * Sorts items by use; numbering jumps from Ridudiv, 8, to StarDiamond at 1000001.
 */
namespace Orvane.Model.Shared.Enums;

public enum ItemType
{
    None,
    Mineral,
    Gas,
    Missile,
    Craft,
    Equipment,
    Android,
    Capacity,
    Ridudiv,
    StarDiamond = 1000001,
    ElectricArc,
    RewardCharacterFragments,
    RewardItemFragments,
    RewardOtherFragments,
}
