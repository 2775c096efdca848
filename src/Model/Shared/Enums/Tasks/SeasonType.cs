/*
 * Offers None as the single season type, with value 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum SeasonType
{
    None,
}
