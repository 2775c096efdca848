using System.Collections;
using Orvane.Game.Competition.Ladder;
using Orvane.Game.SeasonPass;
using Orvane.Game.Tutorial;

namespace Orvane.Game.Competition.Tasks;

/// <summary>Tells the player of finished tasks, in a banner that goes by itself. A click on it leads to them.</summary>
public sealed class FlashPanelController : Component
{
    private const float LOOP_TIME = 2;

    public Template flashPanelTemplate = null!;

    /// <summary>The layer on which the banners are shown.</summary>
    public SceneObject? container;

    private FlashPanelBehaviour? banner;

    private static bool IsQuiet =>
        TutorialManager.TutorialCompleted && !AlertController.CoversScreen && !AlertController.ShowsNotes
        && !MenuPanelController.IsMenuPanelOpen;

    protected override void Start()
    {
        Run(WatchTasks());
        // Whoever opens a menu wants what is in it: the banner would lie over it and take the press.
        Follow(static () => MenuPanelController.IsMenuPanelOpen, isOpen =>
        {
            if (isOpen && banner.Exists()) banner.Leave();
        });
    }

    private IEnumerator WatchTasks()
    {
        while (true)
        {
            yield return Yielders.Get(LOOP_TIME);
            DesignTables.AskForNewDay();
            if (IsQuiet && container is not { Children.Count: > 0 }
                && TaskManager.Instance.GetTotalAvailableCompleteTask(out TaskContextEnum context) is > 0 and int total)
                ShowFlashPanelWithTask(context, total);
        }
    }

    private void ShowFlashPanelWithTask(TaskContextEnum context, int total)
    {
        string message;
        if (total > 1)
        {
            string label = (context == TaskContextEnum.Season ? "Season Tasks" : "Objectives").Translate();
            message = "{0} Completed!".Translate($"<color=orange>{total} {label}</color>");
            TaskManager.Instance.ClearTasksComplete(context);
        }
        else
        {
            if (TaskManager.Instance.GetAvaiableCompleteTask(context) is not { TaskDesign: { } design }) return;
            string goal = design.ObjectiveAmount.ToWholeString();
            message = "{0} successfully completed!".Translate($"<color=orange>{design.Name} ({goal}/{goal})</color>");
        }
        FlashPanelBehaviour shown = flashPanelTemplate.Create<FlashPanelBehaviour>(container ?? Object.Parent);
        shown.SetFlashMessage(message);
        shown.onClickDelegate = () => OnFlashPanelClicked(context, shown);
        banner = shown;
    }

    private static void OnFlashPanelClicked(TaskContextEnum context, FlashPanelBehaviour banner)
    {
        if (context == TaskContextEnum.Season) BPPanelController.Open()?.defaultOpenPanel = SubPanelEnum.TaskPanel;
        else LadderMenuPanel.Open(LadderMenuTab.Tasks);
        banner.Object.Destroy();
    }
}
