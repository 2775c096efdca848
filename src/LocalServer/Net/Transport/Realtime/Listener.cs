using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text.Json;
using System.Threading.Channels;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Json;

namespace Orvane.LocalServer;

/// <summary>A client of the <see cref="Hub"/>. What it is told waits in a queue, so that a slow one holds up nobody.</summary>
internal sealed class Listener
{
    private const int MostWaiting = 1000;

    private readonly ConcurrentDictionary<string, bool> channels = new();

    /// <summary>Closed channels, each with the player to whom it was opened.</summary>
    private readonly ConcurrentDictionary<string, int> permitted = new();

    private readonly Channel<string> waiting = Channel.CreateBounded<string>(new BoundedChannelOptions(MostWaiting)
        { FullMode = BoundedChannelFullMode.DropOldest });

    public Listener(WebSocket socket, CancellationToken end) => _ = Write(socket, end);

    public string Id { get; } = Guid.NewGuid().ToString("N");

    public IEnumerable<string> Channels => channels.Keys;

    /// <summary>Whose own channel is heard; 0 for none.</summary>
    public int PlayerId { get; private set; }

    /// <summary>The player who reads notices here; 0 for nobody.</summary>
    public int ReaderId { get; init; }

    /// <summary>Only permissions tell whose connection it is.</summary>
    public bool IsOf(int playerId) => permitted.Values.Contains(playerId);

    public bool Hears(string channel) => channels.ContainsKey(channel);

    public void Join(string channel)
    {
        channels[channel] = true;
        if (ChannelNames.UserIn(channel) is { } player) PlayerId = player;
    }

    public void Leave(string channel)
    {
        channels.TryRemove(channel, out _);
        if (ChannelNames.UserIn(channel) == PlayerId) PlayerId = 0;
    }

    public void Permit(int playerId, string channel) => permitted[channel] = playerId;
    public bool IsPermitted(string channel) => permitted.ContainsKey(channel);

    public void Shut(int playerId, string channel)
    {
        if (permitted.TryRemove(new(channel, playerId))) Leave(channel);
    }

    /// <summary>Ends all that the player was permitted here.</summary>
    public void Shut(int playerId)
    {
        foreach (string channel in permitted.Keys) Shut(playerId, channel);
    }

    public void Tell(string text) => waiting.Writer.TryWrite(text);
    public void Tell(object message) => Tell(JsonSerializer.Serialize(message, GameJson.Options));
    public void End() => waiting.Writer.TryComplete();

    private async Task Write(WebSocket socket, CancellationToken end)
    {
        try
        {
            await foreach (string text in waiting.Reader.ReadAllAsync(end)) await socket.Write(text, end);
        }
        catch (Exception error) when (error is WebSocketException or OperationCanceledException or IOException)
        {
            // The client has gone; whoever reads from it notices too.
        }
    }
}
