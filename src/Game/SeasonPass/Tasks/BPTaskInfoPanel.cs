using Orvane.Game.Competition.Tasks;
using Orvane.Game.Net.Transport;
using Orvane.Game.Store;
using Orvane.Game.Store.Payments;
using Orvane.Model.Rules.Deeds;

namespace Orvane.Game.SeasonPass.Tasks;

/// <summary>What a task of the season asks for. One of the day can be exchanged for another.</summary>
public sealed class BPTaskInfoPanel : MenuPanel<OvTask>
{
    private const int Unlimited = 10000;

    private Image taskIcon = null!, taskProgressBar = null!, rewardIcon = null!;
    private Text taskDescription = null!, taskProgressBarText = null!, rewardQuantityText = null!, unlockTimeText = null!,
        refreshCostText = null!;
    private SceneObject rewardPanel = null!, unlockTimePanel = null!;
    private Button refreshButton = null!;

    protected override OvTask Sample =>
        SeasonManager.Instance.DailyTasks.FirstOrDefault() ?? TaskManager.Instance.GetAllObjectiveTasks()[0];

    private static Setting Settings => SettingsManager.Instance.settings;

    /// <summary>The next day has another task in its place.</summary>
    private double SecondsLeft => Subject.TaskDesign is { } design ? (design.AvailableTo - My.Now).TotalSeconds : 0;

    private bool CanBeExchanged => SecondsLeft > 0 && !Subject.Collected && !Subject.IsCollectable && Settings.TaskRerollMaxCount > 0
        && Subject.TaskDesign?.TaskCategory is TaskCategory.BattlePassDaily or TaskCategory.BattlePassDailyReroll;

    public void RerollTaskClicked()
    {
        if (!RidudivExchange.CanPay(Settings.TaskRerollCost)) return;
        string question = "Are you sure you want to re-roll for a new Task?".Translate();
        if (Settings.TaskRerollMaxCount < Unlimited) question += $" ({TellAttempts()})";
        question += MerchantDeal.Hint(new(CurrencyType.PassPoints, 1));
        AlertController.Ask(() => TaskTolls.Exchange(Settings.TaskRerollCost.ToRidudivObject(), Subject), () => SecondsLeft,
            "Re-roll Task".Translate(), question, () =>
            {
                if (this.Exists()) ConfirmTaskReroll();
            });
    }

    /// <summary>How often the player can still change today's tasks.</summary>
    internal static string TellAttempts() =>
        "{0} re-roll attempts remaining".Translate(
            $"<color=yellow>{Math.Max(0, Settings.TaskRerollMaxCount - My.User.TaskRerollCount)}</color>");

    protected override void Start() =>
        Follow(() => (Subject.TaskDesignId, Subject.ProgressValue, Subject.Collected, Subject.SecondsToStart(), CanBeExchanged,
            My.Purse.Ridudiv, TaskManager.IsExchanging), _ => UpdateTaskInfo());

    private void UpdateTaskInfo()
    {
        if (Subject.TaskDesign is not { } design) return;
        int wait = Subject.SecondsToStart();
        titleText!.Value = design.Name;
        taskIcon.SetPicture(design.IconSprite);
        taskDescription.Value = design.Description;
        taskProgressBar.FillAmount = Subject.ShareDone();
        taskProgressBarText.Value = Subject.TellProgress();
        OvResourceGroup? reward = design.RewardItems.FirstOrDefault();
        rewardPanel.Active = wait <= 0 && reward != null;
        if (reward != null)
        {
            rewardIcon.SetPicture(reward.GetSpriteForReward());
            rewardQuantityText.Value = reward.GetCountedName();
        }
        unlockTimePanel.Active = wait > 0;
        unlockTimeText.Value = $"{"Unlocks in:".Translate()} {SharedManager.Instance.ConvertTimeToString(wait)}";
        refreshButton.Object.Active = CanBeExchanged;
        refreshButton.Interactable = !TaskManager.IsExchanging;
        refreshCostText.Value = Settings.TaskRerollCost.ToWholeString();
        refreshCostText.Color = PriceColor.Of(My.Purse.Ridudiv >= Settings.TaskRerollCost);
    }

    private void ConfirmTaskReroll() =>
        TaskManager.Instance.RefreshDailyTask(Subject.TaskId, this.WhileHere(AlertController.ShowFailure));
}
