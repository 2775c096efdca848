using Orvane.Game.Competition.Ladder;
using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Competition.Tasks;

/// <summary>What all captains do together this month, and how far they are.</summary>
public sealed class GalaxyMapChallengePanel : Component
{
    private const float PopSize = 1.1f, PopSeconds = 0.2f;

    private Text titleText = null!, progressText = null!;
    private Image foregroundBarImage = null!;

    protected override void OnEnable()
    {
        PusherManager.Instance.SubscribeToChannel(PusherChannelType.Task, "message", null);
        TaskManager.Instance.DownloadTaskDesigns(null);
    }

    /// <summary>The list of tasks may be open over the map, and goes on listening.</summary>
    protected override void OnDisable()
    {
        if (LadderMenuPanel.Shown == null) PusherManager.Instance.UnsubscribeFromChannel(PusherChannelType.Task);
    }

    /// <summary>What counts, what it brings, and until when.</summary>
    private void Explain()
    {
        if (TaskManager.Instance.GetCurrentGlobalTask()?.TaskDesign is not { } task) return;
        string prize = string.Join(", ", task.RewardItems.Select(static entry => entry.GetCountedName()));
        string left = SharedManager.Instance.ConvertTimeToString((int)(task.AvailableTo - My.Now).TotalSeconds);
        AlertController.ShowAlert(task.Name, $"{task.Description}\n\n{"Reward".Translate()}: {prize}\n{"Ends in:".Translate()} {left}");
    }

    protected override void Start() =>
        Follow(static () => TaskManager.Instance.GetCurrentGlobalTask()?.TaskDesign is { } task ? (task, task.GlobalProgress) : default,
            shown =>
            {
                Object.Alpha = shown.task == null ? 0 : 1;
                Object.AcceptsPointer = shown.task != null;
                if (shown.task is not { } task) return;
                Box.Scale = new(PopSize);
                Object.Grow(1, PopSeconds);
                titleText.Value = task.Name;
                progressText.Value =
                    $"{shown.GlobalProgress.ToWholeString()} <color=aqua><b>/{task.ObjectiveAmount.ToAmountString()}</b></color>";
                foregroundBarImage.FillAmount = Ratio.Of(shown.GlobalProgress, task.ObjectiveAmount);
            });
}
