namespace Orvane.LocalServer;

/// <summary>Permissions for private channels.</summary>
internal static class RealtimeAnswers
{
    [Serves("/UserService/PusherAuth")]
    private static object Permit(Player player, World world, string channel_name, string socket_id) =>
        channel_name == Hub.ChannelOf(player.Id)
            ? new { auth = world.Hub.Permit(socket_id, channel_name), channel_data = "" }
            : throw new Refusal("This channel is somebody else's.");
}
