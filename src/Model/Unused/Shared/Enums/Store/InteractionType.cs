/*
 * Tells which side of a trade the user is on.
 */
namespace Orvane.Model.Shared.Enums;

public enum InteractionType
{
    USER_AS_SELLER,
    USER_AS_BUYER,
}
