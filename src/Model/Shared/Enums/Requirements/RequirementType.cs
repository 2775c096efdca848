/*
 * Names what a requirement asks for; None is the default.
 */
namespace Orvane.Model.Shared.Enums;

public enum RequirementType
{
    None,
    RoomDesignType,
    MissileDesignType,
    ResearchDesignType,
    Crew,
    Mineral,
    Gas,
}
