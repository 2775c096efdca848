using Orvane.Game.Battle.Service;

namespace Orvane.Game.Adventure;

/// <summary>Playing a mission: the server opens it, hears where the player has come, and says what follows.</summary>
public sealed partial class MissionManager
{
    private const string ByMission = "clientDateTime missionDesignId messageId accessToken key";

    /// <summary>Its events are in <see cref="missionEventsList"/> by the time the caller hears of it.</summary>
    /// <param name="missionMessageId">The message that brought the mission.</param>
    public void CreateMission(Action<Outcome<MissionStep>>? del, int missionDesignId, int? missionMessageId) => Send(
        Request.Post("/MissionService/CreateMission2").With("missionDesignId", missionDesignId).With("messageId", missionMessageId ?? 0)
            .Signed(ByMission), del, reply => ReadStep(reply, 0));

    /// <summary>Tells where the player has come. The client number counts the draws made before the last one.</summary>
    public void SelectMissionEvent(Action<Outcome<MissionStep>>? del, int battleId, int missionEventId, int clientNumber) => Send(
        Request.Post("/MissionService/SelectEvent3").With("battleId", battleId).With("missionEventId", missionEventId)
            .With("clientNumber", clientNumber)
            .Signed("clientDateTime battleId missionEventId accessToken key", knowsNewScheme: false), del, reply => ReadStep(reply, 0));

    /// <summary>Chooses in a mission that is told in a panel. What comes of it is the step's event.</summary>
    public void SelectInstantMission(Action<Outcome<MissionStep>>? del, int missionDesignId, int missionEventId,
        int clientNumber, int messageId) => Send(
        Request.Post("/MissionService/SelectInstantMission3").With("missionDesignId", missionDesignId)
            .With("missionEventId", missionEventId).With("messageId", messageId)
            .With("clientNumber", clientNumber).Signed(ByMission), del, reply => ReadStep(reply, missionEventId));

    /// <summary>Plays one event of any mission, for those who make them.</summary>
    public void TestMission(Action<Outcome<MissionStep>>? del, int missionDesignId, int missionEventId) => Send(
        Request.Post("/MissionService/TestMission").With("missionDesignId", missionDesignId).With("missionEventId", missionEventId)
            .Authorized(), del, reply => ReadStep(reply, 0));

    private MissionStep ReadStep(Reply reply, int parentEventId)
    {
        OvBattle? battle = null;
        Vote? vote = null;
        List<VoteResult> results = [];
        missionEventsList.Clear();
        // In one go: results hold events that are none of the mission's.
        new ReplyScanner().On("Battle", xml => battle = BattleManager.Instance.ParseBattle(xml)).On<VoteResult>(results.Add)
            .On<OvMissionEvent>(missionEventsList.Add)
            .On<Vote>(cast => vote = cast.UserId == My.User.Id ? cast : vote).Scan(reply.Text);
        return new(battle, missionEventsList.FindLast(step => step.ParentMissionEventId == parentEventId), results, vote);
    }
}
