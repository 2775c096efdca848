using Orvane.Model.Rules.Competition;

namespace Orvane.Game.Competition.Tasks;

/// <summary>All tasks of the game, and how far the player and their fleet are with them.</summary>
public sealed partial class TaskManager : DesignManager<TaskManager>
{
    private readonly DesignTable<TaskDesign> designs;
    private readonly OrderedDictionary<int, OvTask> tasks = [];

    /// <summary>By their design: whoever has changed fleets does the same with others.</summary>
    private readonly OrderedDictionary<int, AllianceTask> allianceTasks = [];

    public TaskManager()
    {
        designs = Table("TaskDesigns", TaskDesignContainer.LoadFromText, all => all.TaskDesignContainer, design => design.TaskDesignId);
        // A new table has the same tasks at another time, and tells how far everybody is with them.
        designs.Changed = () =>
        {
            foreach (OvTask task in tasks.Values) task.ClearTaskDesignCache();
            foreach (AllianceTask task in allianceTasks.Values) task.ClearTaskDesignCache();
        };
        designs.NewDay = () => DownloadTasks(null);
    }

    /// <summary>The player is told of each step in a season's task: not before they are home.</summary>
    public bool CanCreateTaskNotifications { get; set; }

    public List<TaskDesign> TaskDesigns => [.. designs.Rows];
    public void DownloadTaskDesigns(Action<Outcome>? handler) => designs.Download(handler);
    public TaskDesign? GetTaskDesignById(int taskDesignId) => designs.Find(taskDesignId);

    /// <summary>The server tells while the game runs how far everybody is together.</summary>
    public void UpdateDesign(TaskDesign design)
    {
        if (designs.Find(design.TaskDesignId) is not { } known)
        {
            designs.Add(design);
            return;
        }
        // Everybody is told the same, whatever language they read.
        (design.Name, design.Description) = (known.Name, known.Description);
        known.MapFrom(design);
    }

    /// <summary>A new or changed task of the player. What can't be done by any table is left out.</summary>
    public void UpdateTask(OvTask task)
    {
        if (task.TaskDesign is not { } design) return;
        OvTask? known = tasks.GetValueOrDefault(task.TaskId);
        // Another one may have taken its place.
        bool isSame = known?.TaskDesignId == task.TaskDesignId;
        int last = isSame ? known!.ProgressValue : 0;
        NoteIfCompleted(task, design, isSame && task.Collected && !known!.Collected);
        if (known != null) known.MapFrom(task);
        else tasks[task.TaskId] = task;
        if (CanCreateTaskNotifications && design is { IsBattlePassTask: true, IsTemplate: false }
            && last < task.ProgressValue && !design.IsDone(last))
            AlertController.ShowNotification(new TaskProgress { task = task, lastProgressValue = last });
    }

    public void UpdateTask(AllianceTask task)
    {
        if (task.TaskDesign == null) return;
        if (allianceTasks.GetValueOrDefault(task.TaskDesignId) is { } known && known.AllianceTaskId == task.AllianceTaskId)
            known.MapFrom(task);
        else allianceTasks[task.TaskDesignId] = task;
    }
}
