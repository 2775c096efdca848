/*
 * Shows one activity task with its progress and rewards, and lets the player pay to make up for
 * one that has expired. Fill chooses between three buttons by the task's state and expiry. The
 * retrieve button first asks, and a yes hands the price and the pick action to PaymentHelper.
 */
using Orvane.Game.Regional.LiveOps.Rewards;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Store.Payments;

namespace Orvane.Game.Regional.LiveOps.Tasks;

/// <summary>A task of an activity, with what it brings.</summary>
public sealed class ActivityTaskRow : ListRow<ActivityTask>
{
    private Image taskIcon = null!, bar = null!, coinsIcon = null!;
    private Text titleText = null!, descriptionText = null!, barText = null!, retrieveText = null!, coinsText = null!, pointsText = null!;
    private RewardCells rewardPanel = null!;
    private SceneObject coinsPanel = null!, pointsPanel = null!, collectButton = null!, disAvaliableButton = null!, retrieveButton = null!;

    private int MakeUpPrice => Record.GetbackNeedRidudiv.ToNumber();

    /// <summary>Whoever says yes and can pay has picked the task.</summary>
    public void OnClickRetrieveButton()
    {
        // Price and pick action are fixed before the question opens, so the amount paid is the
        // amount asked about, even if the row is filled anew meanwhile.
        OvResourceGroup price = MakeUpPrice.ToRidudivObject();
        Action pick = Picking();
        AlertController.ShowOptionPanel("任务找回".Translate(),
            "Are you sure you want to purchase {0} for {1} {2}?".Translate(Record.Title ?? "", price.quantity, "Ridudiv".Translate()),
            () => PaymentHelper.Instance.Raise(this, price, pick));
    }

    protected override void Fill(ActivityTask task)
    {
        taskIcon.SetPicture(task.IconSprite);
        titleText.Value = (task.Title ?? "").Translate();
        descriptionText.Value = task.Description ?? "";
        int goal = task.ObjectiveAmount.ToNumber();
        bar.FillAmount = Ratio.Of(task.ProgressValue, goal);
        barText.Value = $"{task.ProgressValue.ToWholeString()}/{goal.ToWholeString()}";
        rewardPanel.Show(task.PlayersRewards);
        coinsPanel.Active = task.Coins > 0;
        coinsText.Value = $"{task.Coins}";
        coinsIcon.Sprite = Stage.Sprites.Find(task.CoinPicture);
        pointsPanel.Active = task.Points > 0;
        pointsText.Value = $"{task.Points}";
        // One that the player has made up for is ready, too.
        bool isReady = task.state == ActivityTask.Ready;
        // Exactly one of the three buttons is active. State "1" gives collect, even after expiry;
        // state "0" gives retrieve once AvailableTo has passed, and the unavailable button before
        // that. State "2" would count as not ready, but TaskList leaves such tasks out.
        collectButton.Active = isReady;
        retrieveButton.Active = task.HasExpired && !isReady;
        retrieveText.Value = "<color=white>消耗 </color>{0}星币 <color=white>找回</color>".Translate(MakeUpPrice);
        disAvaliableButton.Active = !task.HasExpired && !isReady;
    }
}
