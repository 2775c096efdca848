using Orvane.Model.Rules.Expressions;
using Orvane.Model.Shared.Helper;

namespace Orvane.Data.Rules;

/// <summary>Whether the conditions on battles can be read: a wrong word counts as 0, and nobody ever finishes the task.</summary>
public static class TaskRules
{
    public static void Check(GameData data, Report report)
    {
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
    }
}
