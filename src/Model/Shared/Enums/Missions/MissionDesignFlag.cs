/*
 * Combines a mission design's options as bits; one member's wire text differs from its name.
 */
namespace Orvane.Model.Shared.Enums;

[Flags]
public enum MissionDesignFlag
{
    None,
    HideWhenRequirementNotSatisfied = 1 << 0,
    GalaxyExclusive = 1 << 1,
    [WireText("ShowWhenUnexplored")] ShownWhenUnexplored = 1 << 2,
    DisableHPCheck = 1 << 3,
    Votes = 1 << 4,
    IgnoreStarSystem = 1 << 5,
}
