using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// What neighbors say in the chats, so that they aren't silent where few players are. All of it follows from the clock: the same evening is
/// the same for everybody, and nothing of it is kept.
/// </summary>
internal static class Smalltalk
{
    /// <summary>Lies above all numbers that records ever get.</summary>
    private const int FirstId = 1_200_000_000;

    /// <summary>So many that each line is heard once a week.</summary>
    private const int MinutesInPublic = 49, MinutesInFleet = 144, ShortestPause = 30, LongestPause = 100;

    private static readonly TimeSpan remembered = TimeSpan.FromHours(16);

    /// <summary>What was said in the last hours, the oldest first.</summary>
    public static IEnumerable<OvMessage> In(World world, string channel) => Since(world, channel, world.CurrentTime - remembered);

    /// <summary>What a player who listens has yet to hear. It comes with their own heartbeat, and so once.</summary>
    public static OvMessage[] News(Player player, DateTime since)
    {
        DateTime earliest = player.Now - remembered;
        return [.. player.World.Hub.ChannelsOf(player.Id)
            .SelectMany(channel => Since(player.World, channel, since > earliest ? since : earliest))];
    }

    /// <summary>What a friend says to the letters of a player: something else each time.</summary>
    /// <param name="last">What they have said before, in the player's language.</param>
    public static string Answer(Player player, int captainId, string? last)
    {
        string[] lines = [.. LinesFor(player.World, ChatPlace.Private).Select(line => player.Say(line.Text))];
        int said = Array.IndexOf(lines, last);
        return lines[said < 0 ? Almanac.Draw(lines.Length, captainId) : (said + 1) % lines.Length];
    }

    private static IEnumerable<OvMessage> Since(World world, string channel, DateTime since)
    {
        if (PublicTalk.IsChannel(channel))
        {
            Captain[] captains = [.. world.Tables.All<Captain>()];
            return new Talk(world, channel, [.. captains.Select(static captain => new Speaker(captain.CaptainId, default))],
                [.. LinesFor(world, ChatPlace.Public),
                    .. captains.Select(static captain => new ChatLine { Text = captain.Line, CaptainId = captain.CaptainId })],
                PublicTalk.TypeIn(channel), MinutesInPublic).Since(since);
        }
        if (ChannelNames.FleetIn(channel) is not { } fleet) return [];
        Speaker[] members = [.. Members.Neighbors(world, fleet).Select(static member => new Speaker(member.Id, member.AllianceJoinDate))];
        return new Talk(world, channel, members, [.. LinesFor(world, ChatPlace.Fleet)], MessageType.Alliance, MinutesInFleet,
            HasStarbase: KeptFleets.StarbaseOf(world, fleet) != 0).Since(since);
    }

    private static IEnumerable<ChatLine> LinesFor(World world, ChatPlace place) =>
        world.Tables.All<ChatLine>().Where(line => line.Place == place);

    private readonly record struct Speaker(int CaptainId, DateTime Since);

    /// <summary>One channel, with those who talk there and what they can say.</summary>
    private sealed record Talk(World World, string Channel, Speaker[] Speakers, ChatLine[] Lines, MessageType Type, int Minutes,
        bool HasStarbase = false)
    {
        private const int Parts = 4;

        private readonly int place = NameIds.Of(Channel);

        public IEnumerable<OvMessage> Since(DateTime since)
        {
            for (int turn = TurnOf(since.AddSeconds(-LongestPause)); turn <= TurnOf(World.CurrentTime); turn++)
                foreach (OvMessage line in In(turn))
                    if (line.MessageDate > since && line.MessageDate <= World.CurrentTime) yield return line;
        }

        private IEnumerable<OvMessage> In(int turn)
        {
            ChatLine line = LineOf(turn);
            if (line.NeedsStarbase && !HasStarbase) yield break;
            DateTime moment = Turn.Origin.AddSeconds(turn * Minutes * 60L + Almanac.Draw(Minutes * 60, turn, place));
            // Whoever comes or goes later changes nothing of what others have said.
            int[] speakers = [.. Speakers.Where(speaker => speaker.Since < moment).Select(static speaker => speaker.CaptainId)
                .OrderBy(speaker => speaker != line.CaptainId).ThenBy(speaker => Almanac.Draw(int.MaxValue, speaker, place, turn)).Take(2)];
            if (speakers.Length == 0) yield break;
            yield return CreateLine(turn * 2, speakers[0], line.Text, moment);
            if (line.Answer.Length == 0 || speakers.Length == 1) yield break;
            yield return CreateLine(turn * 2 + 1, speakers[1], line.Answer,
                moment.AddSeconds(ShortestPause + Almanac.Draw(LongestPause - ShortestPause, turn, place)));
        }

        /// <summary>
        /// Each round goes through the same parts, so that nobody hears a line again soon, but through each in an order of its own: no week
        /// sounds like the last one.
        /// </summary>
        private ChatLine LineOf(int turn)
        {
            int round = turn / Lines.Length;
            int position = turn % Lines.Length;
            int length = (Lines.Length + Parts - 1) / Parts;
            return Lines.OrderBy(line => Almanac.Draw(int.MaxValue, line.ChatLineId, line.CaptainId, place))
                .Chunk(length).ElementAt(position / length)
                .OrderBy(line => Almanac.Draw(int.MaxValue, line.ChatLineId, line.CaptainId, round, place)).ElementAt(position % length);
        }

        private OvMessage CreateLine(int number, int speaker, string text, DateTime moment) =>
            new OvMessage { MessageId = FirstId + number, MessageType = Type, MessageString = Translate(text), MessageDate = moment }
                .Sign(People.Find(World, speaker)!);

        /// <summary>A channel that belongs to a language is in it; elsewhere everybody hears their own.</summary>
        private string Translate(string text) =>
            Type == MessageType.Public ? World.Tables.Say(text, Channel[ChannelNames.Public.Length..]) : World.Say(text);

        private int TurnOf(DateTime moment) => (int)((moment - Turn.Origin).TotalMinutes / Minutes);
    }
}
