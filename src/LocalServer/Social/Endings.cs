using Orvane.Model.Designs.Missions;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Crew;
using Orvane.Model.Records.Missions;

namespace Orvane.LocalServer;

/// <summary>What is over at a certain time, and then leaves no trace. The player reads of it once, when they are next there.</summary>
internal static class Endings
{
    /// <param name="seen">When they were there last: they know what had ended by then.</param>
    public static void Tell(Player player, DateTime seen)
    {
        // Whoever is there for the first time has begun nothing.
        if (seen < Turn.Origin) return;
        foreach ((DateTime end, FormattableString words) in Near(player, seen))
            if (seen < end && end <= player.Now) Inbox.TellAtOnce(player, words, end);
    }

    private static IEnumerable<(DateTime End, FormattableString Words)> Near(Player player, DateTime seen)
    {
        OvUser user = player.Get<OvUser>();
        yield return (user.VipExpiryDate, $"Your month of membership is over.");
        foreach (OvMainCharacter member in player.All<OvMainCharacter>())
            yield return (member.AvailableDate, $"{member.CharacterName} has arrived and can begin to work.");
        // The same questions and challenges come again after some weeks.
        foreach (Vote vote in player.All<Vote>().Where(vote => seen < vote.EndDate && vote.EndDate <= player.Now))
            if (player.World.Tables.At(vote.VoteDate).Find<MissionDesign>(vote.MissionDesignId) is { } question)
                yield return (vote.EndDate,
                    $"Most have chosen: {Ballots.WinnerOf(player, question)?.Title} ({question.MissionTitle})");
        if (user is { ChallengeDesignId: not 0 and var joined, ChallengeWins: > 0 }
            && player.World.Tables.At(seen).Find<ChallengeDesign>(joined) is { } challenge)
            yield return (challenge.EndDate, $"{challenge.Name} is over. What you have won there still waits for you under Missions.");
        if (!player.World.IsRegional || seen.Date == player.Now.Date) yield break;
        foreach (DailyCard card in (DailyCard[])[MonthCardAnswers.Of(player), new PartyVisit(player).Card])
            yield return (card.End, $"\"{card.Title}\": its days are over.");
    }
}
