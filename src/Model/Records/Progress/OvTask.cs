using Orvane.Model.Designs.Missions;
using Orvane.Model.Designs.Pictures;
using Orvane.Model.Rules.Competition;
using Orvane.Model.Shared.Enums;

namespace Orvane.Model.Records.Progress;

/// <summary>A task that a player holds.</summary>
public sealed partial class OvTask : OvObject
{
    private Link<TaskDesign> design;

    [Wire] public int TaskId { get; set; }
    [Wire] public int TaskDesignId { get; set; }
    [Wire] public int UserId { get; set; }
    [Wire] public int ProgressValue { get; set; }

    /// <summary>The reward was collected.</summary>
    [Wire] public bool Collected { get; set; }

    public TaskDesign? TaskDesign => design.Get(TaskDesignId);

    /// <summary>How far the fleet is with it.</summary>
    public AllianceTask? AllianceTask
    {
        get
        {
            foreach (AllianceTask task in Lookups.Current.ListOf<AllianceTask>())
                if (task.TaskDesignId == TaskDesignId) return task;
            return null;
        }
    }

    /// <summary>How far the task is, whoever does it: the player, their fleet or everybody.</summary>
    public int Progress => TaskDesign switch
    {
        { TaskCategory: TaskCategory.Fleet } => AllianceTask?.ProgressValue ?? 0,
        { TaskCategory: TaskCategory.Global } task => task.GlobalProgress,
        _ => ProgressValue,
    };

    public bool IsCollectable => this.CanCollect(Progress);
    public bool HasStarted => TaskDesign?.AvailableFrom < Lookups.Current.CurrentTime;
    public bool HasExpired => TaskDesign?.AvailableTo < Lookups.Current.CurrentTime;
    public bool IsTemplate => TaskDesign?.IsTemplate ?? false;

    /// <summary>The player can work on it, or collect its reward.</summary>
    public bool IsAvailable
    {
        get
        {
            if (IsCollectable) return true;
            if (TaskDesign is not { } task || Collected || HasExpired || !HasStarted) return false;
            if (task.TaskCategory != TaskCategory.Fleet) return true;
            return Lookups.Current.PlayerShip is { AllianceId: not 0 and var fleet }
                && (AllianceTask is not { } shared || shared.AllianceId == fleet);
        }
    }

    /// <summary>The frame of the task's button.</summary>
    public SpriteDesign? ButtonFrameSprite => Lookups.Current.FindSprite(
        TaskDesign?.TaskCategory == TaskCategory.Global ? "NewBankWindow2"
        : IsReached ? "TaskCompleteFrame"
        : TaskDesign?.TaskCategory == TaskCategory.Fleet ? "FleetObjectiveFrame"
        : "profile_background_frame");

    private bool IsReached => !Collected && TaskDesign?.IsDone(Progress) == true;

    /// <summary>Takes over a newer copy.</summary>
    public void MapFrom(OvTask task) => CopyFrom(task, nameof(TaskId));

    /// <summary>Call it after a change of the design itself.</summary>
    public void ClearTaskDesignCache() => design = default;
}
