/*
 * Shows one task as a row of a list and lets the player collect its reward. Fill writes what comes
 * from the design and ends with UpdateTask, which writes what depends on progress and time; Start
 * has UpdateTask run again as those values change. CollectTaskCompletion first checks whether the
 * stores can take the reward, asks if something would be lost, and leaves the request to Collect.
 * The record must have a design, since nearly everything is read through it.
 */
using Orvane.Game.Net.Transport;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Tasks;

/// <summary>A task: what is asked, how far it is, how long there is time, and what it brings.</summary>
public sealed class TaskMenuItem : ListRow<OvTask>
{
    private const float Faded = 0.5f;
    private const int Minute = 60;

    public TaskMenuItemReward[] rewards = [];

    private Text titleText = null!, descriptionText = null!, barText = null!, timerText = null!, collectButtonText = null!;
    private Image taskIcon = null!, bar = null!;
    private SceneObject timerPanel = null!;
    private Button collectButton = null!;

    private TaskDesign Design => Record.TaskDesign!;
    private static int GracePeriod => SettingsManager.Instance.settings.GracePeriod;

    private int Progress => Record.Progress;
    /// <summary>
    /// CollectTask sends its request about the design with this id, so this holds while that
    /// request is under way and keeps the button locked.
    /// </summary>
    private bool IsCollecting => Errand.IsAbout(Design);
    private bool IsDone => Design.IsDone(Progress);

    /// <summary>
    /// Left goes in rounded: 179 and 125 seconds both give 120, so time alone changes the row once
    /// a minute until the last one.
    /// </summary>
    protected override void Start() =>
        Follow(() => (Progress, Record.Collected, IsCollecting, Left: RoundToMinutes(Left)), _ => UpdateTask());

    protected override void Fill(OvTask record)
    {
        titleText.Value = Design.Name;
        descriptionText.Value = Design.Description;
        taskIcon.SetPicture(Design.IconSprite);
        Object.SetFrame(record.ButtonFrameSprite);
        // Slots without a reward are hidden, and rewards beyond the last slot aren't shown.
        for (int i = 0; i < rewards.Length; i++)
        {
            rewards[i].Object.Active = i < Design.RewardItems.Count;
            if (rewards[i].Object.Active) rewards[i].SetReward(Design.RewardItems[i]);
        }
        UpdateTask();
    }

    /// <summary>Seconds until the task ends, or until its reward is gone.</summary>
    private int Left => (int)((IsDone ? Design.PurgeDate : Design.AvailableTo) - My.Now).TotalSeconds;

    /// <summary>The seconds count only in the last minute.</summary>
    private static int RoundToMinutes(int seconds) => seconds < Minute ? seconds : seconds / Minute * Minute;

    private void UpdateTask()
    {
        // Left runs to PurgeDate once the task is done, so only an undone task expires here. The
        // cast drops fractions: at -0.5 seconds Left is still 0.
        bool hasExpired = !IsDone && Left < 0;
        bar.FillAmount = Ratio.Of(Progress, Design.ObjectiveAmount);
        barText.Value = $"{Progress.ToWholeString()}/{Design.ObjectiveAmount.ToWholeString()}";
        timerPanel.Active = !IsDone || GracePeriod > 0;
        timerText.Value = hasExpired
            ? "Expired".Translate().ToUpperInvariant() : SharedManager.Instance.ConvertTimeToString(Left, showSeconds: Left < Minute);
        collectButton.Object.Active = Record.IsCollectable || Record.Collected;
        collectButton.Interactable = !IsCollecting;
        collectButtonText.Value = (Record.Collected ? "Collected!" : "Collect").Translate();
        Object.Interactable = !hasExpired && !Record.Collected;
        Object.Alpha = Object.Interactable ? 1 : Faded;
    }

    private void CollectTaskCompletion()
    {
        RewardHelper.ProcessResourceGroup(Design.RewardItems, acceptPartialLosses: false, out string reasons, out int fullStores, out _);
        // Held here because the answer to the panel comes later, when the row may have another
        // record.
        OvTask task = Record;
        if (reasons.Length == 0)
        {
            Collect(task);
            return;
        }
        SoundManager.Click();
        // With a full store the player can only read the reasons; otherwise they may accept the
        // loss and continue.
        if (fullStores > 0) AlertController.ShowAlert("Not enough storage".Translate(), reasons, isError: true);
        else AlertController.ShowOptionPanel("Not enough storage".Translate(), reasons, continues =>
        {
            if (continues) Collect(task);
        }, "Continue".Translate(), "Cancel".Translate(), loses: true);
    }

    private void Collect(OvTask task)
    {
        SoundManager.Instance.PlaySound("ridudiv.ogg");
        TaskManager.Instance.CollectTask(task.TaskDesignId, this.WhileHere(AlertController.ShowFailure));
    }
}
