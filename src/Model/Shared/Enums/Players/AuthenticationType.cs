/*
 * Names the ways to prove who a player is.
 */
namespace Orvane.Model.Shared.Enums;

public enum AuthenticationType
{
    None,
    Basic,
    JWT,
    SMS,
}
