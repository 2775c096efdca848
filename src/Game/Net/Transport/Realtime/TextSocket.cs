/*
 * Carries texts both ways over one WebSocket connection. Send only queues; Talk connects, lets
 * Write drain the queue in the background and runs Listen, which passes each whole text to the
 * callback. When Listen ends, by a close, an oversized message, a fault or cancellation, Talk
 * stops Write too.
 */
using System.Net.WebSockets;
using System.Text;
using System.Threading.Channels;

namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>A socket on which both sides send texts whenever they like. It works beside the game.</summary>
internal sealed class TextSocket
{
    private const int UsualMessage = 1 << 12, LargestMessage = 1 << 20;

    private readonly Channel<string> queue = Channel.CreateUnbounded<string>();

    /// <summary>Sends the text now, or as soon as there is a connection.</summary>
    public void Send(string text) => queue.Writer.TryWrite(text);

    /// <summary>Connects once, and tells what is heard until one side leaves.</summary>
    public async Task Talk(Uri address, Action opened, Action<string> heard, CancellationToken end)
    {
        using ClientWebSocket socket = new();
        socket.Options.Proxy = NearProxy.Instance;
        await socket.ConnectAsync(address, end).ConfigureAwait(false);
        opened();
        using CancellationTokenSource leaving = CancellationTokenSource.CreateLinkedTokenSource(end);
        Task writing = Write(socket, leaving.Token);
        try
        {
            await Listen(socket, heard, end).ConfigureAwait(false);
        }
        finally
        {
            // Write may be waiting on an empty queue and would not end by itself. It has to be
            // over before the socket is disposed.
            await leaving.CancelAsync().ConfigureAwait(false);
            await writing.ConfigureAwait(false);
        }
    }

    private static async Task Listen(ClientWebSocket socket, Action<string> heard, CancellationToken end)
    {
        byte[] buffer = new byte[UsualMessage];
        int length = 0;
        // A message still unfinished at 1,048,576 bytes ends the loop, and with it the connection.
        while (length < LargestMessage)
        {
            // A full buffer doubles, from 4,096 to 8,192 bytes and so on, keeping the parts
            // already read.
            if (length == buffer.Length) Array.Resize(ref buffer, length * 2);
            ValueWebSocketReceiveResult part = await socket.ReceiveAsync(buffer.AsMemory(length), end).ConfigureAwait(false);
            if (part.MessageType == WebSocketMessageType.Close) return;
            length += part.Count;
            if (!part.EndOfMessage) continue;
            // Decoded only when whole, since a character's bytes may be split between two parts.
            // Binary messages are dropped.
            if (part.MessageType == WebSocketMessageType.Text) heard(Encoding.UTF8.GetString(buffer, 0, length));
            length = 0;
        }
    }

    private async Task Write(ClientWebSocket socket, CancellationToken end)
    {
        try
        {
            await foreach (string text in queue.Reader.ReadAllAsync(end).ConfigureAwait(false))
                await socket.SendAsync(Encoding.UTF8.GetBytes(text), WebSocketMessageType.Text, true, end).ConfigureAwait(false);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or IOException)
        {
            // The reading side notices too.
        }
    }
}
