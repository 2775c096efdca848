/*
 * Names the trait that is compared; USERNAME is the default 0.
 */
namespace Orvane.Model.Shared.Enums;

public enum SimilarityType
{
    USERNAME,
    EMAIL,
    PASSWORD,
    IP_ADDRESS,
    DEVICE,
}
