/*
 * Adds ShowNotification to AlertController, which turns a step in a task into a notification if
 * the player's setting allows it.
 */
namespace Orvane.Game.Competition.Tasks;

public static class TaskToast
{
    extension(AlertController)
    {
        /// <summary>Tells how far a task is. Whether it is shown is the player's choice.</summary>
        public static void ShowNotification(TaskProgress progress)
        {
            // A collected task counts as done too, because a season's task can be collected as
            // soon as it is finished.
            bool isDone = progress.task.IsCollectable || progress.task.Collected;
            TaskProgressionDisplay choice = Configuration.Instance.TaskProgressionDisplay;
            // With Completion, a task at 3 of 5 is passed over without a word.
            if (choice != TaskProgressionDisplay.Always && !(choice == TaskProgressionDisplay.Completion && isDone)) return;
            AlertNotification toast = AlertController.CreateNotification("TaskProgressNotification", AlertType.Task);
            toast.sceneObject.Get<TaskProgressNotification>()!.SetTaskProgress(progress);
            AlertController.Announce(toast);
        }
    }
}
