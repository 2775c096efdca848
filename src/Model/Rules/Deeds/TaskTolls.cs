using Orvane.Model.Records.Progress;
using Orvane.Model.Records.Rewards;

namespace Orvane.Model.Rules.Deeds;

/// <summary>Tasks of the season give way to others.</summary>
public static class TaskTolls
{
    /// <summary>Each new one begins at 0.</summary>
    public static Toll Exchange(OvResourceGroup price, params IEnumerable<OvTask> tasks) => Toll.Pay(price) with
    {
        Wasted = string.Join('\n', tasks.Where(static task => task is { ProgressValue: > 0, Collected: false }).Select(static task =>
            Lookups.Current.Translate("{0} of {1} are done of \"{2}\". The new one begins at 0.", task.ProgressValue,
                task.TaskDesign?.ObjectiveAmount ?? 0, task.TaskDesign?.Name))) is { Length: > 0 } begun ? begun : null,
    };
}
