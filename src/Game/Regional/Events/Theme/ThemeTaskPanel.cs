using Orvane.Game.Regional.LiveOps;
using Orvane.Game.Regional.LiveOps.Tables;
using Orvane.Game.Regional.LiveOps.Tasks;

namespace Orvane.Game.Regional.Events.Theme;

/// <summary>The tasks of the theme activity: of today, of all days, and what the player has missed.</summary>
public sealed class ThemeTaskPanel : Component
{
    private TaskList dailyTaskContainer = null!, allTaskContainer = null!, expiredTaskContainer = null!;
    private Text fiatCurrencyText = null!;

    /// <summary>Their rewards are on the way, and can't be asked for twice.</summary>
    private readonly HashSet<int> asked = [];

    private static ActivityManager Activities => ActivityManager.Instance;

    protected override void Start()
    {
        Follow(static () => Activities.themeInfo?.Coin ?? 0, coins => fiatCurrencyText.Value = $"{coins}");
        Follow(static () => (Activities.themeTaskData, Activities.themeInfo), _ => Show());
    }

    private void Show()
    {
        ThemeTaskDesign[] tasks = [.. Activities.themeTaskData.Rows()];
        dailyTaskContainer.Show(tasks.Where(static task => task is { IsForDay: true, IsOn: true }), Pick);
        allTaskContainer.Show(tasks.Where(static task => task is { IsForWholeActivity: true, IsOn: true }), Pick);
        expiredTaskContainer.Show(tasks.Where(static task => task is { IsForDay: true, HasExpired: true }), Pick);
    }

    /// <summary>Takes the reward, or makes up for a task that was missed.</summary>
    private void Pick(ActivityTask task)
    {
        if (task.state != ActivityTask.Ready)
        {
            ActivityManager.Take<ThemeTaskInfo>(ended => ActivityService.Instance.RetrieveThemeTaskForChina(task.Number, ended),
                Activities.UpdateThemeTaskInfoSingleData);
        }
        else if (asked.Add(task.Number))
        {
            ActivityManager.TakeAside<ThemeTaskInfo>(ended => ActivityService.Instance.ThemeTaskRewardForChina(task.Number, ended),
                Activities.UpdateThemeTaskInfoSingleData, () => asked.Remove(task.Number));
        }
    }
}
