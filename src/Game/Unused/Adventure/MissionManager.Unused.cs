/*
 * Picks valid missions by type, tests conditions against the player, and passes texts on: mission
 * designs go to designs, a single event or vote is only returned, and completed events go to
 * Complete.
 */
namespace Orvane.Game.Adventure;

public sealed partial class MissionManager
{
    public List<MissionDesign> GetValidMissionByType(MissionDesignType missionDesignType) =>
        GetAllValidMissions().FindAll(mission => mission.MissionType == missionDesignType);

    /// <summary>A requirement in its older form, such as "isVip=1".</summary>
    public bool VerifyMissionCondition(string conditionString)
    {
        // Without an equals sign the only part is both key and value, so a bare "isVip" asks for a
        // VIP.
        string[] parts = conditionString.Split('=');
        // The comparisons run from left to right: "isVip=0" holds only for a player who isn't a
        // VIP. An unknown key holds, and so does an empty text.
        return parts[0] switch
        {
            "isVip" => parts[^1] != "0" == My.User.IsVIP,
            "originalRaceId" => My.Ship.OriginalRaceId == parts[^1].ToNumber(),
            _ => true,
        };
    }

    public void LoadMissionDesigns(Action<Outcome>? del) => designs.Load(del);
    public void DownloadMissionDesigns(Action<Outcome>? del) => designs.Download(del);

    public void ParseMissionDesigns(string xml) => designs.Parse(xml);
    public void ParseMissionDesign(string xml) => designs.ParseRow(xml);

    public OvMissionEvent? ParseMissionEvent(string xml) => OvObject.Deserialize<OvMissionEvent>(xml);
    public VoteResult? ParseVoteResult(string xml) => OvObject.Deserialize<VoteResult>(xml);
    public Vote? ParseVote(string xml) => OvObject.Deserialize<Vote>(xml);

    /// <summary>The player and their ship meet a mission's condition. An empty one holds, one that can't be read doesn't.</summary>
    public bool MissionConditionsCheck(string conditionString) => ExpressionHelper.EvaluateForPlayer(conditionString);

    public void ParseCompletedMissionEvent(string eventString) => Complete(new Reply(eventString).All<OvMissionEvent>());
}
