/*
 * Names the step that a guide leads the player to, or None.
 */
namespace Orvane.Model.Shared.Enums;

public enum GuideType
{
    None,
    BuyRoom,
    BuyCharacter,
    UpgradeRoom,
    UpgradeCharacter,
    BuyShip,
    PVP,
    StartGuide,
}
