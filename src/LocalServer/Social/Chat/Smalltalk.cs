using Orvane.Model.Records.Social;
using Orvane.Model.Rules;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What neighbors say in the chat, so that it isn't silent where few players are. All of it follows from the clock: the same evening is the
/// same for everybody, and nothing of it is kept.
/// </summary>
internal static class Smalltalk
{
    /// <summary>Above all numbers that records ever get.</summary>
    private const int FirstId = 1_200_000_000;

    private const int MinutesBetween = 12, ShortestPause = 30, LongestPause = 100;

    private static readonly TimeSpan remembered = TimeSpan.FromHours(8);

    /// <summary>What was said in the last hours, the oldest first.</summary>
    public static IEnumerable<OvMessage> In(World world, string channel) => Since(world, channel, world.CurrentTime - remembered);

    /// <summary>Tells those who listen what was said since then.</summary>
    public static void GoOn(World world, DateTime since)
    {
        foreach (string channel in world.Hub.Channels.Where(PublicTalk.IsChannel))
            foreach (OvMessage line in Since(world, channel, since)) world.Push(channel, line);
    }

    /// <summary>What a friend says to the letters of a player: something else each time.</summary>
    public static string Answer(World world, int captainId, int answersSoFar)
    {
        ChatLine[] lines = [.. LinesFor(world, ChatPlace.Private)];
        return lines[(Almanac.Draw(lines.Length, captainId) + answersSoFar) % lines.Length].Text;
    }

    private static IEnumerable<OvMessage> Since(World world, string channel, DateTime since)
    {
        Captain[] captains = [.. world.Tables.All<Captain>()];
        ChatLine[] lines = [.. LinesFor(world, ChatPlace.Public), .. captains.Select(static captain => new ChatLine { Text = captain.Line, CaptainId = captain.CaptainId })];
        int place = NameIds.Of(channel);
        for (int turn = TurnOf(since.AddSeconds(-LongestPause)); turn <= TurnOf(world.CurrentTime); turn++)
        {
            // Nothing is said twice before everything was said.
            ChatLine line = lines.OrderBy(line => Almanac.Draw(int.MaxValue, line.ChatLineId, line.CaptainId, turn / lines.Length, place)).ElementAt(turn % lines.Length);
            DateTime moment = Turn.Origin.AddSeconds(turn * MinutesBetween * 60L + Almanac.Draw(MinutesBetween * 60, turn, place));
            int speaker = line.CaptainId != 0 ? line.CaptainId : captains[Almanac.Draw(captains.Length, place, turn)].CaptainId;
            if (IsDue(moment)) yield return Say(turn * 2, speaker, line.Text, moment);
            if (line.Answer.Length == 0) continue;
            moment = moment.AddSeconds(ShortestPause + Almanac.Draw(LongestPause - ShortestPause, turn, place));
            if (IsDue(moment)) yield return Say(turn * 2 + 1, captains.Where(other => other.CaptainId != speaker).ElementAt(Almanac.Draw(captains.Length - 1, turn, place)).CaptainId, line.Answer, moment);
        }

        bool IsDue(DateTime moment) => moment > since && moment <= world.CurrentTime;

        OvMessage Say(int number, int captain, string text, DateTime moment) =>
            new OvMessage { MessageId = FirstId + number, MessageType = PublicTalk.TypeIn(channel), MessageString = text, MessageDate = moment }.Sign(People.Find(world, captain)!);
    }

    private static IEnumerable<ChatLine> LinesFor(World world, ChatPlace place) => world.Tables.All<ChatLine>().Where(line => line.Place == place);

    private static int TurnOf(DateTime moment) => (int)((moment - Turn.Origin).TotalMinutes / MinutesBetween);
}
