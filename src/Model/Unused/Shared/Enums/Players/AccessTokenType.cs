/*
 * Tells two kinds of token apart; ACCESS is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum AccessTokenType
{
    ACCESS,
    PUBLIC,
}
