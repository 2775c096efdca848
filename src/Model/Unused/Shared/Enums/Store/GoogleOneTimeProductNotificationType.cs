/*
 * Starts at 1 as Google's notifications do, which makes CANCELED 2.
 */
namespace Orvane.Model.Shared.Enums;

public enum GoogleOneTimeProductNotificationType
{
    ONE_TIME_PRODUCT_PURCHASED = 1,
    ONE_TIME_PRODUCT_CANCELED,
}
