/*
 * Follows a mission design from draft through reviews to archive.
 */
namespace Orvane.Model.Shared.Enums;

public enum MissionDesignStatus
{
    None,
    Draft,
    Review,
    Published,
    DependencyReview,
    Archive,
    DeleteReview,
}
