/*
 * Names the player's deed that sets something off, None by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum TriggerType
{
    None,
    PvP,
    ScanShip,
    CollectResources,
}
