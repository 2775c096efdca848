namespace Orvane.Game.Competition.Tasks;

/// <summary>How a player gets the reward of a task, wherever they are told of it.</summary>
public static class TaskRewards
{
    /// <summary>Tells why there is none.</summary>
    /// <param name="done">Runs either way, while whoever asked is still there.</param>
    public static void Collect(Component asker, OvTask task, Action done) =>
        TaskManager.Instance.CollectTask(task.TaskDesignId, asker.WhileHere(ended =>
        {
            done();
            AlertController.ShowFailure(ended);
        }));
}
