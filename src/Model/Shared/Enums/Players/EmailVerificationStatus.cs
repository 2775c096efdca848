/*
 * Tells how far an address has been checked; valid precedes verified.
 */
namespace Orvane.Model.Shared.Enums;

public enum EmailVerificationStatus
{
    None,
    IsEmailInvalid,
    IsEmailValid,
    IsEmailVerified,
}
