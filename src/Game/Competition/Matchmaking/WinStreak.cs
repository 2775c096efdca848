using Orvane.Game.Competition.Tasks;

namespace Orvane.Game.Competition.Matchmaking;

/// <summary>
/// The reward for several wins one after the other, as every screen before a battle tells of it. Nothing without such a task.
/// </summary>
public sealed class WinStreak : Component
{
    public Image rewardIcon = null!;
    public Text rewardText = null!;

    /// <summary>Shows the tasks, for a reward that the player hasn't earned yet.</summary>
    public Action? lookAtTasks;

    /// <summary>Null when the player has no such task.</summary>
    public static OvTask? Task => TaskManager.Instance.FindTaskByObjectiveType(ObjectiveType.WinPVPBattlesInARow);

    public static SpriteDesign? IconOf(OvTask task) =>
        task.TaskDesign?.RewardItems is [var first, ..] ? first.GetSpriteForReward() : SpriteManager.GetSpriteByKey("FleetGiftIcon");

    public static string TextOf(OvTask task)
    {
        if (!task.IsAvailable) return "Collected!".Translate();
        if (task.IsCollectable) return "Collect Rewards!".Translate();
        int left = (task.TaskDesign?.ObjectiveAmount ?? 0) - task.ProgressValue;
        return (left == 1 ? "Win {0} more consecutive battle to receive a reward!"
            : "Win {0} more consecutive battles to receive a reward!").Translate($"<color=yellow>{left}</color>");
    }

    private OvTask? told;

    /// <summary>The one that the screen has opened with. Once it is collected, the next one waits until the player looks again.</summary>
    private OvTask? Told => told is { IsAvailable: true } or { Collected: true } ? told : told = Task;

    protected override void OnEnable() => told = null;

    protected override void Start() => Follow(() => (Task: Told, Told?.ProgressValue, Told?.IsAvailable, Told?.IsCollectable,
        IsCollecting: Errand.IsAbout(Told?.TaskDesign)), shown =>
    {
        Object.Alpha = shown.Task == null ? 0 : 1;
        Object.AcceptsPointer = shown.Task != null;
        if (shown.Task is not { } task) return;
        rewardIcon.SetPicture(IconOf(task));
        rewardText.Value = TextOf(task);
        Object.Interactable = task.IsAvailable && !shown.IsCollecting;
    });

    private void PvPRewardButtonClicked()
    {
        if (Told is not { } task) return;
        if (task.IsCollectable) TaskManager.Instance.CollectTask(task.TaskDesignId, this.WhileHere(AlertController.ShowFailure));
        else lookAtTasks?.Invoke();
    }
}
