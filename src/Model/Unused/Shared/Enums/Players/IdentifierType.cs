/*
 * Says what kind of identifier is meant, None when unset.
 */
namespace Orvane.Model.Shared.Enums;

public enum IdentifierType
{
    None,
    IPAddress,
    DeviceKey,
    SteamId,
    UserId,
}
