using System.Globalization;
using Orvane.Game.Competition.Tasks;

namespace Orvane.Game.Home.Scene.Hud;

/// <summary>Slides out when there are new tasks.</summary>
public sealed class NewTasksNotice : HomePart<NewTasksNotice>
{
    public Text newTasksAmountText = null!;

    public void Hide()
    {
        Animator notice = Object.Get<Animator>()!;
        notice["slideOut"] = false;
        notice["isShown"] = false;
    }

    /// <summary>Tells of tasks that have come since the player last looked.</summary>
    public void CheckNewTasksAmount()
    {
        _ = DateTime.TryParse(Stage.Platform.Prefs.GetText("tasksLastSeenDate"), CultureInfo.InvariantCulture, out DateTime lastSeen);
        int amount = TaskManager.Instance.GetAvailableTasks()
            .Count(task => task.TaskDesign is { IsBattlePassTask: false, IsThemeType: false } design
                && design.AvailableFrom > lastSeen);
        newTasksAmountText.Value = amount.ToString(CultureInfo.InvariantCulture);
        Object.Active = amount > 0;
        Animator notice = Object.Get<Animator>()!;
        notice["isShown"] = amount > 0;
        notice["slideOut"] = amount > 0;
        if (amount > 0) Object.After(10, () => notice["slideOut"] = false);
    }
}
