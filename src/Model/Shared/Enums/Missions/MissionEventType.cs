/*
 * Tells what an event consists of; an unset value means Battle.
 */
namespace Orvane.Model.Shared.Enums;

public enum MissionEventType
{
    Battle,
    Adventure,
    Story,
    Votes,
}
