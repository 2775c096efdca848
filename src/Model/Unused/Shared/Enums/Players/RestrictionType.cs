/*
 * Names one restriction per value, since the numbers aren't separate bits.
 */
namespace Orvane.Model.Shared.Enums;

public enum RestrictionType
{
    None,
    PublicChat,
    Market,
    Account,
    IAP,
    ToBeReviewed,
}
