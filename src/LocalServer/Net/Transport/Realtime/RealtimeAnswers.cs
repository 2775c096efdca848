using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Fleets;
using Orvane.Model.Rules.Requests;

namespace Orvane.LocalServer;

/// <summary>Permissions for what only one player or one fleet may hear.</summary>
internal static class RealtimeAnswers
{
    [Serves("/UserService/PusherAuth")]
    private static object Permit(Player player, World world, string channel_name, string socket_id) =>
        channel_name == ChannelNames.OfUser(player.Id)
        || ChannelNames.FleetIn(channel_name) is { } fleet && player.Get<OvUser>().IsMemberOf(fleet)
            ? new { auth = world.Hub.Permit(player.Id, socket_id, channel_name), channel_data = "" }
            : throw new Refusal("This channel is somebody else's.");
}
