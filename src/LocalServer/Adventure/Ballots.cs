using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Missions;
using Orvane.Model.Rules.Missions;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// Votes on how a mission goes on. Each player has one in it, the neighbors come by one after the other, and all read the same result.
/// </summary>
internal static class Ballots
{
    /// <summary>How long it takes until every neighbor has voted.</summary>
    private const int Hours = 72;

    /// <summary>One neighbor in so many does as they please; the others always disagree, so that one voice can settle it.</summary>
    private const int Undecided = 5;

    /// <summary>How the vote stands, and the player's own; nothing for other missions.</summary>
    public static IEnumerable<OvObject> Of(Player player, MissionDesign mission)
    {
        if (!mission.IsVotingMission) return [];
        IEnumerable<OvObject> results = Count(player, mission).Select(static option => option.Result);
        return OwnIn(player, mission) is { } own ? results.Append(own) : results;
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

    /// <summary>
    /// A step as the player reads it. A question comes back after some weeks: its first words tell what has won the last time.
    /// </summary>
    public static OvMissionEvent Recall(Player player, MissionDesign mission, OvMissionEvent step)
    {
        OvMissionEvent told = step.For(player);
        if (!mission.IsVotingMission || step.ParentMissionEventId != 0) return told;
        MissionDesign? before = player.World.Tables.At(mission.AvailableFrom.AddHours(-1)).Find<MissionDesign>(mission.MissionDesignId);
        if (before != null && WinnerOf(player, before) is { } winner)
            told.StartDescriptionTexts.Add(player.Say("Last time, \"{0}\" won. You may think otherwise by now.", winner.Title));
        return told;
    }

    /// <summary>What the last vote for this day of the week has decided; null when nobody was asked.</summary>
    /// <param name="day">Today, or one that is over.</param>
    public static OvMissionEvent? DecidedFor(Player player, DateTime day)
    {
        if (player.World.Tables.At(day).All<MissionDesign>()
            .Where(vote => vote.IsVotingMission && VoteDays.Of(vote.MissionDesignId) == day.DayOfWeek && vote.AvailableTo <= day)
            .MaxBy(static vote => vote.AvailableTo) is not { } last
            || player.ShipIfAny?.ShipDesign?.ShipLevel is not { } level || level < last.MinShipLevel) return null;
        return WinnerOf(player, last);
    }

    /// <summary>What most have chosen in a vote that is over. Where two have the same, players' voices count.</summary>
    public static OvMissionEvent? WinnerOf(Player player, MissionDesign vote)
    {
        World world = player.World;
        Decision decided = world.Shown<Decision>(static known => known.Copy())
            .FirstOrDefault(known => known.MissionDesignId == vote.MissionDesignId && known.EndDate == vote.AvailableTo) ?? Decide();
        return vote.MissionEvents.Find(option => option.MissionEventId == decided.MissionEventId)?.For(player);

        Decision Decide() => world.Save(new Decision
        {
            MissionDesignId = vote.MissionDesignId,
            EndDate = vote.AvailableTo,
            MissionEventId = Count(player, vote).OrderByDescending(static option => option.Result.TotalVotes)
                .ThenByDescending(static option => option.Players).First().Result.MissionEventId,
        });
    }

    private static List<(VoteResult Result, int Players)> Count(Player player, MissionDesign mission)
    {
        OvMissionEvent[] options = [.. mission.MissionEvents.Where(static step => step.MissionEventType == MissionEventType.Votes)];
        int week = (int)(mission.AvailableFrom - Turn.Origin).TotalDays;
        // Nobody comes by when it is over.
        double hours = ((player.Now < mission.AvailableTo ? player.Now : mission.AvailableTo) - mission.AvailableFrom).TotalHours;
        IEnumerable<int> voters = player.World.Tables.All<Captain>().Select(static captain => captain.CaptainId)
            .OrderBy(captain => Almanac.Draw(int.MaxValue, captain, week, mission.MissionDesignId));
        ILookup<OvMissionEvent, int> neighbors = voters.Index().Where(voter => Almanac.Draw(Hours, voter.Item, week) < hours)
            .ToLookup(voter => options[voter.Index % Undecided == 0
                ? Almanac.Draw(options.Length, week, voter.Item, mission.MissionDesignId) : voter.Index % options.Length],
                static voter => voter.Item);
        ILookup<int, Vote> players = player.World.Shown<Vote>(static vote => vote.Copy()).Where(vote => vote.IsIn(mission))
            .ToLookup(static vote => vote.MissionEventId);
        return [.. options.Select(option =>
        {
            int voices = players[option.MissionEventId].Count();
            VoteResult result = new(option.MissionEventId, neighbors[option].Count() + voices) { MissionEvent = option.For(player) };
            return (result, voices);
        })];
    }

    private static Vote? OwnIn(Player player, MissionDesign mission) => player.All<Vote>().Find(vote => vote.IsIn(mission));

    /// <summary>The same question comes again after some weeks, and then everybody is asked anew.</summary>
    private static bool IsIn(this Vote vote, MissionDesign mission) =>
        vote.MissionDesignId == mission.MissionDesignId && vote.EndDate == mission.AvailableTo;
}
