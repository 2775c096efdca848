using System.Globalization;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.Novice.Week.Tables;

namespace Orvane.Game.Regional.Novice.Week;

/// <summary>The tasks of each of the seven days. Those of later days can't be looked at yet.</summary>
public sealed class NovicePanelTask : NoviceActivityBasePanel
{
    private readonly Toggle[] dayButtons = [];
    private readonly SceneObject[] lockImgObj = [];
    private Tabs dayTabs = null!;
    private ScrollList dailyTaskContainer = null!;

    /// <summary>The ids of what the player has taken since the day was opened.</summary>
    private readonly List<string?> taken = [];

    protected override void OnEnable()
    {
        taken.Clear();
        if (dayTabs.Page > 0) dayTabs.Open(0);
    }

    protected override void Start()
    {
        Follow(static () => Week.GetNoviceDay(), today =>
        {
            for (int i = 0; i < dayButtons.Length; i++)
            {
                dayButtons[i].Interactable = i < today;
                lockImgObj[i].Active = i >= today;
            }
        }, 1);
        Follow(() => dayTabs.Page, _ => taken.Clear());
        Follow(() => (dayTabs.Page, Week.GetNoviceTaskInfo), _ => ShowTasks());
    }

    /// <summary>What can be had stands first, the last one before the others, and what the player has taken stands last.</summary>
    private void ShowTasks()
    {
        string day = (dayTabs.Page + 1).ToString(CultureInfo.InvariantCulture);
        ILookup<bool, NoviceTaskDesign> tasks = Week.GetNoviceTaskData.Rows().Where(task => task.day == day)
            .OrderBy(static task => task.state, StringComparer.Ordinal)
            .ThenBy(task => taken.IndexOf(task.Reg7TaskDesignID))
            .ThenBy(static task => task.Reg7TaskDesignID, StringComparer.Ordinal)
            .ToLookup(static task => task.state.ToNumber() == (int)RewardState.Ready);
        dailyTaskContainer.Show(tasks[true].Reverse().Concat(tasks[false]),
            task => Week.NoviceTaskReceive(task.Reg7TaskDesignID, () => taken.Add(task.Reg7TaskDesignID)));
    }
}
