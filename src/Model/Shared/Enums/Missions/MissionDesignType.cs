/*
 * Tells how a mission is met or played, None by default.
 */
namespace Orvane.Model.Shared.Enums;

public enum MissionDesignType
{
    None,
    Single,
    Surprise,
    Instant,
    Exploration,
    Hybrid,
}
