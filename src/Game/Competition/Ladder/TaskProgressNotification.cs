namespace Orvane.Game.Competition.Ladder;

/// <summary>The note that a task has come on.</summary>
public sealed class TaskProgressNotification : Component, NotificationInterface
{
    public Image icon = null!, progressBar = null!;
    public Text descriptionText = null!, progressText = null!;
    public SceneObject completedIcon = null!;

    /// <summary>A click on the note.</summary>
    public void DismissNotification() => Pending.Note();

    public void SetTaskProgress(TaskProgress newTaskProgress) => Pending.Note();

    public void SetButtonState(bool state) => Pending.Note();
    public void ClearModelReference() => Pending.Note();
    public bool IsDismissing { get; private set; }
    public void SetDismissAction(Action<bool> action) => Pending.Note();
    public void SetDismissNowAction(Action<bool> action) => Pending.Note();
    public void AnimateUI() => Pending.Note();
}
