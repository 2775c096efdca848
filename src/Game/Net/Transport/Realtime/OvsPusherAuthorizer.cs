/*
 * Posts the channel name and socket id with the current access token, and hands the reply on
 * unchanged only if it has the form of a permission. Any other reply becomes None, and failures of
 * the exchange itself pass to the caller.
 */
using System.Text.Json;

namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>Asks the game server for the permission to hear a private channel.</summary>
internal sealed class OvsPusherAuthorizer(string server, Func<string> accessToken)
{
    /// <summary>
    /// Keeps the form of a real permission, because RealtimeClient parses the result and reads auth
    /// from it unchecked.
    /// </summary>
    private const string None = """{"auth":"","channel_data":""}""";

    /// <summary>The server's permission as it came; empty when it gave none.</summary>
    public async Task<string> Authorize(string? channelName, string? socketId)
    {
        using FormUrlEncodedContent form =
            new(new Dictionary<string, string> { ["channel_name"] = channelName ?? "", ["socket_id"] = socketId ?? "" });
        using HttpRequestMessage message =
            new(HttpMethod.Post, $"{server}/UserService/PusherAuth?accessToken={accessToken()}") { Content = form };
        string reply = (await WebExchange.Send(message, default).ConfigureAwait(false)).Text;
        return IsPermission(reply) ? reply : None;
    }

    private static bool IsPermission(string reply)
    {
        try
        {
            using JsonDocument json = JsonDocument.Parse(reply);
            // TryGetProperty throws on anything but an object, so the kind is tested first.
            // {"auth":"a"} alone fails for want of channel_data.
            return json.RootElement.ValueKind == JsonValueKind.Object && IsText("auth") && IsText("channel_data");

            bool IsText(string name) =>
                json.RootElement.TryGetProperty(name, out JsonElement value) && value.ValueKind == JsonValueKind.String;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
