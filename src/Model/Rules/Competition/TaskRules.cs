using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Progress;

namespace Orvane.Model.Rules.Competition;

/// <summary>When a task is done, and when its reward can be collected.</summary>
public static class TaskRules
{
    public static bool IsOpen(this TaskDesign task, DateTime now) => task.AvailableFrom <= now && now < task.AvailableTo;

    /// <param name="progress">Of the player, of their fleet or of everybody: whoever does it.</param>
    public static bool IsDone(this TaskDesign task, int progress) => progress >= task.ObjectiveAmount;

    /// <param name="progress">Of whoever does it.</param>
    public static bool CanCollect(this OvTask task, int progress) =>
        !task.Collected && task.TaskDesign is { IsPurged: false } design && design.IsDone(progress);
}
