/*
 * Names what a daily reward consists of; an unset value reads as Ridudiv.
 */
namespace Orvane.Model.Shared.Enums;

public enum DailyRewardType
{
    Ridudiv,
    Mineral,
    Gas,
    Item,
    Crew,
}
