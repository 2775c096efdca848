using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Requests;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Adventure;

/// <summary>A mission is a tree of events, which the server hands out step by step.</summary>
public sealed partial class MissionManager
{
    private readonly List<OvMissionEvent> missionEventsList = [];

    /// <summary>What the player has completed, by event.</summary>
    public Dictionary<int, OvMissionEvent> completedMissionEventDict { get; } = [];

    public void ParseCompletedMissionEvent(string eventString)
    {
        if (OvObject.Deserialize<OvMissionEvent>(eventString) is { } completed) completedMissionEventDict[completed.MissionEventId] = completed;
    }

    public void DownloadCompletedMissionEvents(OvsDownloadCompletionHandler? del) =>
        Send(Request.Get("/MissionService/ListCompletedMissionEvents").Signed(), del, reply => reply.Each("MissionEvent", ParseCompletedMissionEvent));

    /// <summary>Forgets the events of the mission that was played.</summary>
    public void ClearMissionEvents() => missionEventsList.Clear();

    /// <summary>Remembers an event that can be played only once, and its mission. The server is not told: it knows.</summary>
    public void CompleteMissionEvent(OvMissionEvent missionEvent)
    {
        if (!missionEvent.IsSinglePlay) return;
        OvUser user = UserManager.Instance.user;
        HashSet<int> marked = [];
        for (OvMissionEvent? step = missionEvent; step is { IsSinglePlay: true } && marked.Add(step.MissionEventId); step = missionEventsList.Find(parent => parent.MissionEventId == step.ParentMissionEventId))
            completedMissionEventDict[step.MissionEventId] = step;
        user.CompletedMissionEventIds = [.. user.CompletedMissionEventIds.Union(marked)];
        if (GetMissionDesignById(missionEvent.MissionDesignId) is { IsSinglePlay: true }) user.CompletedMissionDesignIds = [.. user.CompletedMissionDesignIds.Union([missionEvent.MissionDesignId])];
    }

    /// <summary>Plays a step of a mission that is told in a panel. The client number counts the draws made so far.</summary>
    public void SelectInstantMission(Action<Outcome<MissionStep>>? del, int missionDesignId, int missionEventId, int clientNumber, int messageId) => Pending.Fail(del);
}
