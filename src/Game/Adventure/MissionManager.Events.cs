namespace Orvane.Game.Adventure;

/// <summary>A mission is a tree of events, which the server hands out step by step.</summary>
public sealed partial class MissionManager
{
    /// <summary>The events of the mission that is being played. It is always the same list.</summary>
    public List<OvMissionEvent> missionEventsList { get; } = [];

    /// <summary>What the player has completed, by event.</summary>
    public Dictionary<int, OvMissionEvent> completedMissionEventDict { get; } = [];

    public void Complete(IEnumerable<OvMissionEvent> steps)
    {
        foreach (OvMissionEvent step in steps) completedMissionEventDict[step.MissionEventId] = step;
    }

    public void DownloadCompletedMissionEvents(Action<Outcome>? del) =>
        Send(Request.Get("/MissionService/ListCompletedMissionEvents").Signed(), del, reply =>
        {
            if (reply.IsRefused) return;
            List<OvMissionEvent> completed = reply.All<OvMissionEvent>();
            completedMissionEventDict.Clear();
            Complete(completed);
        }, "MissionManager: ListCompletedMissionEvents");

    /// <summary>Forgets the events of the mission that was played.</summary>
    public void ClearMissionEvents() => missionEventsList.Clear();

    /// <summary>Remembers an event that can be played only once, and its mission. The server is not told: it knows.</summary>
    public void CompleteMissionEvent(OvMissionEvent missionEvent)
    {
        if (!missionEvent.IsSinglePlay) return;
        MarkAllRelatedMissionEventsAsCompleted(missionEvent);
        if (GetMissionDesignById(missionEvent.MissionDesignId) is { IsSinglePlay: true })
            My.User.CompletedMissionDesignIds = [.. My.User.CompletedMissionDesignIds.Union([missionEvent.MissionDesignId])];
    }

    /// <summary>The event, and those before it as long as they can be played only once, too.</summary>
    private void MarkAllRelatedMissionEventsAsCompleted(OvMissionEvent completedMissionEvent)
    {
        HashSet<int> marked = [];
        OvMissionEvent? step = completedMissionEvent;
        while (step is { IsSinglePlay: true } && marked.Add(step.MissionEventId))
        {
            completedMissionEventDict[step.MissionEventId] = step;
            step = GetMissionEventById(step.ParentMissionEventId);
        }
        My.User.CompletedMissionEventIds = [.. My.User.CompletedMissionEventIds.Union(marked)];
    }

    public OvMissionEvent? GetMissionEventById(int missionEventId) => missionEventsList.Find(step => step.MissionEventId == missionEventId);

    /// <summary>
    /// What may follow an event; with 0, with what the mission may begin.
    /// What the player lacks something for can be shown all the same.
    /// </summary>
    public List<OvMissionEvent> GetChildMissionEvents(int parentEventId) =>
    [
        .. missionEventsList.Where(step =>
            step.ParentMissionEventId == parentEventId
            && (step.ShowIfRequirementNotMet || ExpressionHelper.EvaluateForPlayer(step.RequirementString)))
            .DistinctBy(static step => step.MissionEventId),
    ];
}
