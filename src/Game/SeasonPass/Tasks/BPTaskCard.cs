namespace Orvane.Game.SeasonPass.Tasks;

/// <summary>A task of the season: how far it is, and what it brings. One that begins later tells when.</summary>
public sealed class BPTaskCard : ListRow<OvTask>
{
    private static readonly Color resting = new(0.5f, 0.5f, 0.5f);

    private Image taskIcon = null!, taskProgressBar = null!, taskRewardIcon = null!;
    private SceneObject taskProgressBarFrame = null!, taskRewardPanel = null!, taskCompletedIcon = null!;
    private Text taskName = null!, taskProgressBarText = null!, taskRewardText = null!, timerText = null!;
    private Text? taskDescription;

    public void CellClicked() => Pick();

    protected override void Start() =>
        Follow(() => (Record, Record.TaskDesignId, Record.ProgressValue, Record.Collected, Record.SecondsToStart()), _ => UpdateTask());

    protected override void Fill(OvTask record) => UpdateTask();

    /// <summary>Another task may have taken the place of this one.</summary>
    private void UpdateTask()
    {
        if (Record.TaskDesign is not { } design) return;
        int wait = Record.SecondsToStart();
        // A name alone wouldn't tell what to do.
        taskName.Value = taskDescription == null ? design.Deed : design.Name;
        taskDescription?.Value = design.Description;
        taskIcon.SetPicture(design.IconSprite);
        Object.Tint = wait > 0 || Record.Collected ? resting : Color.White;
        timerText.Object.Active = wait > 0;
        timerText.Value = SharedManager.Instance.ConvertTimeToString(wait);
        taskProgressBarFrame.Active = wait <= 0;
        taskProgressBar.FillAmount = Record.ShareDone();
        taskProgressBarText.Value = Record.TellProgress();
        taskCompletedIcon.Active = Record.Collected;
        OvResourceGroup? reward = design.RewardItems.FirstOrDefault();
        taskRewardPanel.Active = !Record.Collected && reward != null;
        if (reward == null) return;
        taskRewardIcon.SetPicture(reward.GetSpriteForReward());
        taskRewardText.Value = reward.quantity.ToWholeString();
    }
}
