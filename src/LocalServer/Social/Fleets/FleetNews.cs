using System.Runtime.CompilerServices;
using System.Text.Json;
using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What the members of a fleet read in its channel. The last messages are kept for those who come later.</summary>
public static class FleetNews
{
    private const int Kept = 100, KeptApart = 5, DaysForShares = 30;

    /// <summary>Fleets of neighbors have small numbers, which their captains have too.</summary>
    private const int FirstFounded = 10_000, ShelfOfNeighbors = 2000;

    /// <summary>The fleet's messages, the oldest first.</summary>
    public static List<OvMessage> Of(World world, int fleet) => ShelfOf(world, fleet).All<OvMessage>();

    /// <summary>The same as a member reads them.</summary>
    public static IEnumerable<OvMessage> For(Player reader, int fleet) => Of(reader.World, fleet).Select(line => For(reader, line));

    /// <summary>What has happened is read by each in their own language.</summary>
    public static OvMessage For(Player reader, OvMessage line)
    {
        if (!IsSentence(line)) return line;
        OvMessage told = line.Copy();
        object?[] parts = [.. JsonSerializer.Deserialize<JsonElement[]>(line.Argument)!
            .Select(static part => part.ValueKind == JsonValueKind.Number ? (object)part.GetInt32() : part.GetString())];
        told.MessageString = WithoutSpeaker(reader.Say((string)parts[0]!, parts[1..]), line.UserName);
        told.Argument = "";
        return told;
    }

    /// <summary>Tells of something that has happened.</summary>
    public static void Say(World world, int fleet, OvUser sender, ActivityType kind, FormattableString words, DateTime? since = null) =>
        Tell(world, fleet, sender, Sentence(world, kind, words), since);

    /// <param name="since">When it happened, if that was before anybody looked.</param>
    public static OvMessage Tell(World world, int fleet, OvUser sender, OvMessage message, DateTime? since = null)
    {
        message.MessageType = MessageType.Alliance;
        message.MessageDate = since ?? world.CurrentTime;
        message.Sign(sender);
        if (IsSentence(message)) message.MessageString = WithoutSpeaker(message.MessageString, sender.Name);
        // The channel also hears of members who have just left.
        message.AllianceId = fleet;
        Player shelf = ShelfOf(world, fleet);
        shelf.Save(message);
        ActivityType kind = KindOf(message);
        IEnumerable<OvMessage> outdated = shelf.All<OvMessage>().Where(other => KindOf(other) == kind)
            .SkipLast(kind == ActivityType.None ? Kept : KeptApart).Where(other => !IsStillWanted(world, other));
        foreach (OvMessage old in outdated) world.Outdate(old);
        string channel = ChannelNames.OfFleet(fleet);
        if (!IsSentence(message)) world.Push(channel, message.Copy());
        else foreach (int listener in world.Hub.PlayersOn(channel))
            world.Push(ChannelNames.OfUser(listener), For(world.Player(listener), message));
        return message;
    }

    /// <summary>A message that is there already is another one now, such as a gift of which somebody has taken a share.</summary>
    public static void Renew(World world, int fleet, OvMessage message)
    {
        ShelfOf(world, fleet).Save(message);
        world.Push(ChannelNames.OfFleet(fleet), message.Copy());
    }

    /// <summary>
    /// Nobody says a word, but who looks at the fleet sees that something has changed. The members' games catch up as with changes of their
    /// own, so that nobody misses it.
    /// </summary>
    public static void Refresh(World world, int fleet)
    {
        foreach (OvUser member in People.Players(world).Where(member => member.AllianceId == fleet))
            world.Show(member, world.Player(member.Id));
    }

    /// <summary>Officers answer with a button beside it.</summary>
    public static void TellOfApplicant(World world, int fleet, OvUser applicant, DateTime? since = null) =>
        Say(world, fleet, applicant, ActivityType.Application, $"{applicant.Name} would like to join.", since);

    /// <summary>The game knows the words for each rank.</summary>
    public static void TellOfRank(World world, int fleet, OvUser officer, OvUser member, AllianceMembership rank, DateTime? since = null)
    {
        OvMessage news = Sentence(world, ActivityType.MembershipChanged, WordsFor(officer, member, rank));
        news.ActivityArgument = $"{rank}";
        news.ToUserId = member.Id;
        Tell(world, fleet, officer, news, since);
    }

    /// <summary>Tells of a member's gift. Members can mute such messages.</summary>
    /// <param name="deed">"{0}" is the giver.</param>
    public static void TellOfGift(Player giver, string deed, params object[] values)
    {
        OvUser user = giver.Get<OvUser>();
        Say(giver.World, user.AllianceId, user, ActivityType.Donated, FormattableStringFactory.Create(deed, [user.Name, .. values]));
    }

    /// <summary>Whoever speaks is named before each line: "Pim: Has left the fleet."</summary>
    private static string WithoutSpeaker(string words, string speaker) =>
        words.StartsWith($"{speaker} ", StringComparison.Ordinal) && words[(speaker.Length + 1)..] is [var first, .. var rest]
            ? $"{char.ToUpperInvariant(first)}{rest}" : words;

    private static bool IsSentence(OvMessage line) => line.ActivityType != ActivityType.Gift && line.Argument.Length > 0;

    /// <summary>It is kept in English, and with what it was made of.</summary>
    private static OvMessage Sentence(World world, ActivityType kind, FormattableString words) => new()
    {
        ActivityType = kind,
        MessageString = world.Tables.Say(words.Format, Phrasebooks.English, words.GetArguments()),
        Argument = JsonSerializer.Serialize<object?[]>([words.Format, .. words.GetArguments()]),
    };

    /// <summary>
    /// However much the members talk, it pushes out neither gifts nor what the
    /// leaders have announced; and who gives piece by piece pushes out no talk.
    /// </summary>
    private static ActivityType KindOf(OvMessage message) =>
        message.ActivityType is ActivityType.Gift or ActivityType.AllianceAnnouncement or ActivityType.Donated
            ? message.ActivityType : ActivityType.None;

    /// <summary>
    /// However many gifts come at once, each member has time to take their share of all. One of which nothing is left stays for the week
    /// that it was for, or the neighbors would bring another.
    /// </summary>
    private static bool IsStillWanted(World world, OvMessage line) => line.ActivityType == ActivityType.Gift
        && line.MessageDate.AddDays(line.GetCurrentFleetGiftQuantity() > 0 ? DaysForShares : FleetGifts.DaysBetween) > world.CurrentTime;

    /// <summary>The game marks bad news by these words.</summary>
    private static FormattableString WordsFor(OvUser officer, OvUser member, AllianceMembership rank) =>
        (rank, officer.Id == member.Id) switch
        {
            (AllianceMembership.None, true) when member.IsMember() => $"{member.Name} has left the fleet.",
            (AllianceMembership.None, true) => $"{member.Name} doesn't want to join any more.",
            (AllianceMembership.None, false) when member.IsMember() => $"{member.Name} was kicked from the fleet.",
            (AllianceMembership.None, false) => $"{member.Name} was turned away.",
            (_, false) when rank < member.AllianceMembership => $"{member.Name} was demoted and is {NameOf(rank)} now.",
            _ => $"{member.Name} is {NameOf(rank)} now.",
        };

    public static string NameOf(AllianceMembership rank) => rank switch
    {
        AllianceMembership.Ensign => "an Ensign",
        AllianceMembership.ViceAdmiral => "a Vice Admiral",
        AllianceMembership.FleetAdmiral => "the Fleet Admiral",
        _ => $"a {rank}",
    };

    /// <summary>The account under which a fleet's messages are filed.</summary>
    public static Player ShelfOf(World world, int fleet) => world.Player(fleet < FirstFounded ? ShelfOfNeighbors + fleet : fleet);
}
