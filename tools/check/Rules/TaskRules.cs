using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Helper;

namespace Orvane.Data.Rules;

/// <summary>
/// Whether the conditions on battles can be read: a wrong word counts as 0, and nobody ever finishes the task. And whether those that take
/// turns are enough.
/// </summary>
public static class TaskRules
{
    public static void Check(GameData data, Report report)
    {
        CheckTurns("Standard", "Flags", 1);
        CheckTurns("Competition", "RewardString", 7);
        foreach (var task in data.Rows("TaskDesigns").Where(task => task["ObjectiveType"] == "BattleReport"))
        {
            string condition = task["ObjectiveArgument"];
            try
            {
                string unknown = string.Join(", ", BattleConditions.UnknownWords(condition));
                if (unknown.Length > 0 || condition.Length == 0)
                    report.Error(task, $"ObjectiveArgument=\"{condition}\": nobody knows \"{unknown}\"");
            }
            catch (ParseException error)
            {
                report.Error(task, $"ObjectiveArgument=\"{condition}\": can't be read. {error.Message}");
            }
        }

        void CheckTurns(string category, string group, int days)
        {
            int needed = days + data.Rows("Settings").Sum(static setting => setting.Number("GracePeriod"));
            foreach (var tasks in data.Rows("TaskDesigns").Where(task => task["TaskCategory"] == category).GroupBy(task => task[group]))
                if (tasks.Count() * days < needed)
                    report.Error(tasks.First(), $"comes again after {tasks.Count() * days} days, while its last reward waits for {needed}");
        }
    }
}
