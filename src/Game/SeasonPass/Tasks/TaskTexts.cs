namespace Orvane.Game.SeasonPass.Tasks;

/// <summary>How far a task is, as its card and its panel tell it.</summary>
internal static class TaskTexts
{
    extension(OvTask task)
    {
        /// <summary>0 for one that has begun.</summary>
        public int SecondsToStart() =>
            Math.Max(0, (int)Math.Ceiling(((task.TaskDesign?.AvailableFrom ?? default)
                - My.Now).TotalSeconds));

        public float ShareDone() => Ratio.Of(task.ProgressValue, task.TaskDesign?.ObjectiveAmount ?? 0);

        public string TellProgress()
        {
            int goal = task.TaskDesign?.ObjectiveAmount ?? 0;
            return $"{Math.Min(task.ProgressValue, goal).ToAmountString()}/{goal.ToAmountString()}";
        }
    }
}
