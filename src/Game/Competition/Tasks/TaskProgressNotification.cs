/*
 * Shows a task's progress in a notification and counts from the last value to the present one.
 * SetTaskProgress must come first, as it fills in the texts and the starting value; AnimateUI then
 * runs the count, and AnimateComplete ends it with a sound and an icon if the goal is reached.
 * Without a task, after ClearModelReference, these steps do nothing.
 */
namespace Orvane.Game.Competition.Tasks;

/// <summary>The note that a task has come on: it counts up while the player watches.</summary>
public sealed class TaskProgressNotification : Component, NotificationInterface
{
    private const float CountSeconds = 0.5f;

    public Image icon = null!, progressBar = null!;
    public Text descriptionText = null!, progressText = null!;
    public SceneObject completedIcon = null!;

    private TaskProgress? taskProgress;
    private Action<bool>? dismissDelegate, dismissNowDelegate;
    private bool isDismissing;

    public bool IsDismissing => isDismissing && taskProgress != null;

    /// <summary>
    /// Falls back to 1 when there is no task or design.
    /// </summary>
    private int Goal => taskProgress?.task.TaskDesign?.ObjectiveAmount ?? 1;

    public void SetTaskProgress(TaskProgress newTaskProgress)
    {
        taskProgress = newTaskProgress;
        completedIcon.Active = false;
        TaskDesign? design = newTaskProgress.task.TaskDesign;
        icon.SetPicture(design?.IconSprite);
        descriptionText.Value = design?.Description ?? "No Task Description".Translate();
        UpdateProgress(newTaskProgress.lastProgressValue);
    }

    public void SetButtonState(bool state)
    {
        Object.Get<Button>()?.Interactable = state;
    }

    public void ClearModelReference() => taskProgress = null;
    public void SetDismissAction(Action<bool> action) => dismissDelegate = action;
    public void SetDismissNowAction(Action<bool> action) => dismissNowDelegate = action;

    public void AnimateUI()
    {
        if (taskProgress is not { } shown) return;
        SoundManager.Instance.PlaySound("TaskProgression.ogg");
        // The tween runs on floats and the cast cuts them off: from 3 to 5, a value of 4.7 still
        // reads 4.
        Stage.Tweens.Value(Object, shown.lastProgressValue, (float)shown.task.ProgressValue, CountSeconds,
            value => UpdateProgress((int)value)).Then(AnimateComplete);
    }

    /// <summary>Called by a click on the note.</summary>
    public void DismissNotification()
    {
        isDismissing = true;
        // The delegate is cleared before it is called, so a second click can't run it again.
        Action<bool>? leave = dismissNowDelegate;
        dismissNowDelegate = null;
        leave?.Invoke(false);
    }

    protected override void OnDestroy() => dismissDelegate = dismissNowDelegate = null;

    private void UpdateProgress(int value)
    {
        // The count may still be running when the task is taken away.
        if (taskProgress == null) return;
        progressText.Value = $"{value.ToWholeString()}/{Goal.ToWholeString()}";
        progressBar.FillAmount = Ratio.Of(value, Goal);
    }

    private void AnimateComplete()
    {
        if (taskProgress is not { } shown || shown.task.ProgressValue < Goal) return;
        SoundManager.Instance.PlaySound("TaskCompleted.ogg");
        completedIcon.Active = true;
    }
}
