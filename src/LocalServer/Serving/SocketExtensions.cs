/*
 * Sends text over a web socket and cuts what arrives into JSON objects, by trying to parse the
 * bytes gathered so far after each receive.
 */
using System.Net.WebSockets;
using System.Runtime.CompilerServices;
using System.Text;
using System.Text.Json;

namespace Orvane.LocalServer;

/// <summary>JSON over sockets.</summary>
internal static class SocketExtensions
{
    private const int LargestMessage = 65536;

    public static Task Write(this WebSocket socket, string text, CancellationToken end) =>
        socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, end);

    /// <summary>
    /// One object after the other, until the client leaves. Some clients
    /// never say that a message is complete, so its braces tell.
    /// </summary>
    public static async IAsyncEnumerable<string> Objects(this WebSocket socket, [EnumeratorCancellation] CancellationToken end)
    {
        byte[] buffer = new byte[LargestMessage];
        int length = 0;
        // An object that fills all 65536 bytes and still isn't complete ends the loop, and with it
        // the sequence, just as if the client had left.
        while (length < buffer.Length)
        {
            ValueWebSocketReceiveResult part = await socket.ReceiveAsync(buffer.AsMemory(length), end);
            if (part.MessageType == WebSocketMessageType.Close) yield break;
            length += part.Count;
            if (!IsWhole(buffer.AsSpan(0, length))) continue;
            yield return Encoding.UTF8.GetString(buffer, 0, length);
            length = 0;
        }
    }

    private static bool IsWhole(ReadOnlySpan<byte> json)
    {
        try
        {
            Utf8JsonReader reader = new(json);
            return reader.Read() && reader.TokenType == JsonTokenType.StartObject && reader.TrySkip();
        }
        catch (JsonException)
        {
            // The reader takes the span for the whole input, so an object cut off midway makes it
            // throw. That is the ordinary sign to read on.
            return false;
        }
    }
}
