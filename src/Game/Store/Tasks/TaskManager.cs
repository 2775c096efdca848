using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Game.Store.Tasks;

/// <summary>All tasks of the game, and how far the player and their fleet are with them.</summary>
public sealed partial class TaskManager : DesignManager<TaskManager>
{
    private static readonly PerRun<Listeners> listeners = new(() => new());
    private readonly DesignTable<TaskDesign> designs;

    public TaskManager() => designs = Table("TaskDesigns", TaskDesignContainer.LoadFromText, all => all.TaskDesignContainer, design => design.TaskDesignId);

    /// <summary>Told of the id of a task that is new or has changed.</summary>
    public static Action<int>? taskUpdatedDelegate { get => listeners.Value.OfTasks; set => listeners.Value.OfTasks = value; }

    /// <summary>The same for the tasks of the fleet.</summary>
    public static Action<int>? allianceTaskUpdatedDelegate { get => listeners.Value.OfFleetTasks; set => listeners.Value.OfFleetTasks = value; }

    /// <summary>The same for what a task asks for, while the game runs.</summary>
    public static Action<int>? taskDesignUpdatedDelegate { get => listeners.Value.OfDesigns; set => listeners.Value.OfDesigns = value; }

    /// <summary>The player is told of each step in a season's task: not before they are home.</summary>
    public static bool CanCreateTaskNotifications { get => listeners.Value.CanNotify; set => listeners.Value.CanNotify = value; }

    public List<TaskDesign> TaskDesigns => [.. designs.Rows];

    public void LoadTaskDesigns(OvsDownloadCompletionHandler? handler) => designs.Load(handler);
    public void DownloadTaskDesigns(OvsDownloadCompletionHandler? handler) => designs.Download(handler);
    public TaskDesign? GetTaskDesignById(int taskDesignId) => designs.Find(taskDesignId);

    /// <summary>Takes what the server sends while the game runs.</summary>
    public void ParseTaskDesignAsync(string xml) => Pending.Note();

    public void ParseAllianceTaskAsync(string xml) => Pending.Note();

    /// <summary>New and changed tasks of the player. Those that can be collected now are announced.</summary>
    public void ParseTasks(string xml) => Pending.Note();

    public void ParseAllianceTasks(string xml) => Pending.Note();

    private sealed class Listeners
    {
        public Action<int>? OfTasks, OfFleetTasks, OfDesigns;
        public bool CanNotify;
    }
}
