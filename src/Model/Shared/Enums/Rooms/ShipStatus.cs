/*
 * Names what a ship is engaged in, with Online as the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum ShipStatus
{
    Online,
    Offline,
    Attacking,
    Defending,
    Searching,
}
