using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>Votes on how a mission goes on. A player has one in each, and the neighbors come by one after the other.</summary>
internal static class Ballots
{
    /// <summary>How long it takes until every neighbor has voted.</summary>
    private const int Hours = 72;

    /// <summary>How the vote stands, and the player's own; nothing for other missions.</summary>
    public static IEnumerable<OvObject> Of(Player player, MissionDesign mission)
    {
        if (!mission.IsVotingMission) return [];
        OvMissionEvent[] options = [.. mission.MissionEvents.Where(step => step.MissionEventType == MissionEventType.Votes)];
        Vote? own = OwnIn(player, mission);
        int hours = (int)(player.Now - player.Get<OvUser>().CreationDate).TotalHours;
        ILookup<OvMissionEvent, Captain> neighbors = player.World.Tables.All<Captain>()
            .Where(captain => captain.CaptainId * 7 % Hours <= hours)
            // The primes mix them, or each option would get as many votes as the others.
            .ToLookup(captain => options[(captain.CaptainId * 43 + mission.MissionDesignId) % 89 % options.Length]);
        IEnumerable<OvObject> results = options.Select(option =>
            new VoteResult(option.MissionEventId, neighbors[option].Count() + (own?.MissionEventId == option.MissionEventId ? 1 : 0))
                { MissionEvent = option.For(player) });
        return own == null ? results : results.Append(own);
    }

    /// <summary>A vote can be changed until the end.</summary>
    public static Vote Cast(Player player, MissionDesign mission, OvMissionEvent option)
    {
        if (player.Now >= mission.AvailableTo) throw new Refusal("This vote has ended.");
        Vote vote = OwnIn(player, mission) ?? new() { UserId = player.Id, MissionDesignId = mission.MissionDesignId };
        vote.MissionEventId = option.MissionEventId;
        vote.VoteDate = player.Now;
        vote.EndDate = mission.AvailableTo;
        return player.Save(vote);
    }

    private static Vote? OwnIn(Player player, MissionDesign mission) =>
        player.All<Vote>().Find(vote => vote.MissionDesignId == mission.MissionDesignId);
}
