namespace Orvane.Game.Competition.Tasks;

/// <summary>How a player gets the reward of a task, wherever they are told of it.</summary>
public static class TaskRewards
{
    /// <summary>Tells why there is none. When the game has lost the server's trust, only a new start helps.</summary>
    /// <param name="ended">Runs either way, while whoever asked is still there.</param>
    public static void Collect(Component asker, OvTask task, Action ended) =>
        TaskManager.Instance.CollectTask(task.TaskDesignId, new(asker.Object, (message, succeeded, code, _) =>
        {
            ended();
            if (succeeded) return;
            bool isHarmless = code is ErrorCode.NoError or ErrorCode.NonCriticalError or ErrorCode.Warning;
            AlertController.ShowError(message, isHarmless ? null : static () => GameController.ReloadGame());
        }));
}
