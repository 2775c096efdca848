/*
 * Groups tasks by where they belong, with separate values for battle pass tasks, their templates
 * and rerolls.
 */
namespace Orvane.Model.Shared.Enums;

public enum TaskCategory
{
    None,
    Standard,
    Competition,
    Global,
    BattlePassDaily,
    BattlePassSeason,
    BattlePassDailyTemplate,
    BattlePassSeasonTemplate,
    BattlePassDailyReroll,
    Theme,
    Fleet,
}
