using Orvane.Model.Records.Account;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Apis.Messages;

namespace Orvane.LocalServer;

/// <summary>What the members of a fleet say among themselves. Applicants don't hear it.</summary>
internal static class FleetTalk
{
    /// <summary>What was said in the fleet and what has happened there, the oldest first.</summary>
    public static IEnumerable<OvMessage> In(Player player, int fleet)
    {
        if (!player.Get<OvUser>().IsMemberOf(fleet)) throw new Refusal("This channel is somebody else's.");
        FleetGifts.BringFromNeighbors(player.World, fleet);
        return FleetNews.For(player, fleet).Concat(Smalltalk.In(player.World, ChannelNames.OfFleet(fleet)))
            .OrderBy(static line => line.MessageDate);
    }

    [Serves("/MessageService/SendAllianceMessage2", Root = "SendMessage")]
    private static Reply SayToFleet(Player player, SendAllianceMessageRequestApi wish)
    {
        OvUser user = player.Get<OvUser>();
        string text = SpeechCheck.Check(player, wish.Message);
        if (!user.IsMemberOf(wish.AllianceId)) throw new Refusal("You aren't in this fleet.");
        return new(FleetNews.Tell(player.World, wish.AllianceId, user, new() { MessageString = text }));
    }
}
