using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>What the members of a fleet read in its channel. The last messages are kept for those who come later.</summary>
internal static class FleetNews
{
    private const int Kept = 100, KeptApart = 5;

    /// <summary>Fleets of neighbors have small numbers, which their captains have too.</summary>
    private const int FirstFounded = 10_000, ShelfOfNeighbors = 2000;

    /// <summary>The fleet's messages, the oldest first.</summary>
    public static List<OvMessage> Of(World world, int fleet) => ShelfOf(world, fleet).All<OvMessage>();

    /// <param name="since">When it happened, if that was before anybody looked.</param>
    public static OvMessage Tell(World world, int fleet, OvUser sender, OvMessage message, DateTime? since = null)
    {
        message.MessageType = MessageType.Alliance;
        message.MessageDate = since ?? world.CurrentTime;
        message.Sign(sender);
        // The channel also hears of members who have just left.
        message.AllianceId = fleet;
        Player shelf = ShelfOf(world, fleet);
        shelf.Save(message);
        ActivityType kind = KindOf(message);
        IEnumerable<OvMessage> outdated = shelf.All<OvMessage>().Where(other => KindOf(other) == kind)
            .SkipLast(kind == ActivityType.None ? Kept : KeptApart);
        foreach (OvMessage old in outdated) world.Outdate(old);
        world.Push(ChannelNames.OfFleet(fleet), message.Copy());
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
    /// <param name="reader">Whose language it is in.</param>
    public static void TellOfApplicant(Player reader, int fleet, OvUser applicant, DateTime? since = null) =>
        Tell(reader.World, fleet, applicant, new()
            { ActivityType = ActivityType.Application, MessageString = reader.Say("{0} would like to join.", applicant.Name) }, since);

    /// <summary>The game knows the words for each rank.</summary>
    /// <param name="reader">Whose language it is in.</param>
    public static void TellOfRank(Player reader, int fleet, OvUser officer, OvUser member, AllianceMembership rank, DateTime? since = null)
    {
        FormattableString words = WordsFor(officer, member, rank);
        Tell(reader.World, fleet, officer, new()
        {
            ActivityType = ActivityType.MembershipChanged,
            ActivityArgument = $"{rank}",
            ToUserId = member.Id,
            MessageString = reader.Say(words.Format, words.GetArguments()),
        }, since);
    }

    /// <summary>Tells of a member's gift. Members can mute such messages.</summary>
    /// <param name="deed">"{0}" is the giver.</param>
    public static void TellOfGift(Player giver, string deed, params object[] values)
    {
        OvUser user = giver.Get<OvUser>();
        string said = giver.Say(deed, [user.Name, .. values]);
        Tell(giver.World, user.AllianceId, user, new() { ActivityType = ActivityType.Donated, MessageString = said });
    }

    /// <summary>
    /// However much the members talk, it pushes out neither gifts nor what the
    /// leaders have announced; and who gives piece by piece pushes out no talk.
    /// </summary>
    private static ActivityType KindOf(OvMessage message) =>
        message.ActivityType is ActivityType.Gift or ActivityType.AllianceAnnouncement or ActivityType.Donated
            ? message.ActivityType : ActivityType.None;

    /// <summary>The game marks bad news by these words.</summary>
    private static FormattableString WordsFor(OvUser officer, OvUser member, AllianceMembership rank) =>
        (rank, officer.Id == member.Id) switch
        {
            (AllianceMembership.None, true) => $"{member.Name} has left the fleet.",
            (AllianceMembership.None, false) when member.IsMember() => $"{member.Name} was kicked from the fleet.",
            (AllianceMembership.None, false) => $"{member.Name} was turned away.",
            (_, false) when rank < member.AllianceMembership => $"{member.Name} was demoted and is {NameOf(rank)} now.",
            _ => $"{member.Name} is {NameOf(rank)} now.",
        };

    private static string NameOf(AllianceMembership rank) => rank switch
    {
        AllianceMembership.Ensign => "an Ensign",
        AllianceMembership.ViceAdmiral => "a Vice Admiral",
        AllianceMembership.FleetAdmiral => "the Fleet Admiral",
        _ => $"a {rank}",
    };

    /// <summary>The account under which a fleet's messages are filed.</summary>
    public static Player ShelfOf(World world, int fleet) => world.Player(fleet < FirstFounded ? ShelfOfNeighbors + fleet : fleet);
}
