using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text.Json;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>
/// The connection through which a server tells what happens. It works beside the game and comes back by itself when it is lost;
/// then it joins its channels again. What it hears is told on its own threads.
/// </summary>
internal sealed class RealtimeClient(Uri address, OvsPusherAuthorizer authorizer)
{
    private const int FirstPause = 1, LongestPause = 60;

    /// <summary>The channels to be heard, and whether the server has agreed.</summary>
    private readonly ConcurrentDictionary<string, bool> channels = new();

    private CancellationToken end;
    private Action? stop;
    private TextSocket? socket;
    private string socketId = "";

    public required Action<Frame> Received { get; init; }

    /// <summary>From now on the channel is heard. What was told on it before is lost.</summary>
    public required Action<string> Joined { get; init; }

    public required Action<PusherConnectionState> StateChanged { get; init; }

    public PusherConnectionState State { get; private set; }

    public void Connect()
    {
        CancellationTokenSource source = new();
        end = source.Token;
        stop = source.Cancel;
        _ = Task.Run(KeepConnected);
    }

    public void Disconnect()
    {
        ChangeState(PusherConnectionState.Disconnected);
        stop?.Invoke();
    }

    public bool Hears(string channel) => channels.GetValueOrDefault(channel);

    public void Join(string channel)
    {
        if (channels.TryAdd(channel, false)) _ = Subscribe(channel);
    }

    public void Leave(string channel)
    {
        if (channels.TryRemove(channel, out _)) SendFrame(new { op = "unsubscribe", channel });
    }

    private async Task KeepConnected()
    {
        for (int pause = FirstPause; !end.IsCancellationRequested; pause = Math.Min(pause * 2, LongestPause))
        {
            try
            {
                ChangeState(PusherConnectionState.Connecting);
                TextSocket current = socket = new();
                await current.Talk(address, () => pause = FirstPause, text => HandleFrame(Read(text)), end).ConfigureAwait(false);
            }
            catch (Exception error) when (error is WebSocketException or HttpRequestException or IOException or JsonException)
            {
                OvsDebug.LogWarning($"Realtime: {error.Message}");
            }
            catch (OperationCanceledException)
            {
                return;
            }
            foreach (string channel in channels.Keys) channels.TryUpdate(channel, false, true);
            ChangeState(PusherConnectionState.WaitingToReconnect);
            await Task.Delay(TimeSpan.FromSeconds(pause), end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    private static Frame? Read(string text)
    {
        try
        {
            return JsonSerializer.Deserialize<Frame>(text, GameJson.Options);
        }
        catch (JsonException)
        {
            return null;
        }
    }

    /// <summary>A message with something missing is nobody's, and the next one may be whole.</summary>
    private void HandleFrame(Frame? frame)
    {
        if (frame is not { op: not null, channel: not null, socketId: not null, @event: not null, data: not null })
        {
            OvsDebug.LogWarning("Realtime: the server said something that nobody understands.");
            return;
        }
        switch (frame.op)
        {
            case "connected":
                socketId = frame.socketId;
                ChangeState(PusherConnectionState.Connected);
                foreach (string channel in channels.Keys) _ = Subscribe(channel);
                break;
            case "subscribed":
                channels.TryUpdate(frame.channel, true, false);
                Joined(frame.channel);
                break;
            case "refused":
                OvsDebug.LogWarning($"Realtime: {frame.channel} is closed to this player.");
                break;
            case "event":
                Received(frame);
                break;
        }
    }

    private async Task Subscribe(string channel)
    {
        string connection = socketId;
        // All are joined as soon as there is a connection.
        for (int pause = FirstPause; State == PusherConnectionState.Connected && connection == socketId && channels.ContainsKey(channel);
            pause = Math.Min(pause * 2, LongestPause))
        {
            try
            {
                string auth = ChannelNames.NeedsPermission(channel)
                    ? JsonDocument.Parse(await authorizer.Authorize(channel, connection).ConfigureAwait(false)).RootElement
                        .GetProperty("auth").GetString() ?? "" : "";
                // It may have been left while the server was asked.
                if (channels.ContainsKey(channel)) SendFrame(new { op = "subscribe", channel, auth });
                return;
            }
            catch (HttpRequestException error)
            {
                OvsDebug.LogWarning($"Realtime: {channel} could not be joined yet. {error.Message}");
            }
            await Task.Delay(TimeSpan.FromSeconds(pause), end).ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
    }

    private void SendFrame(object frame) => socket?.Send(JsonSerializer.Serialize(frame, GameJson.Options));

    private void ChangeState(PusherConnectionState state)
    {
        if (State == state || end.IsCancellationRequested) return;
        State = state;
        StateChanged(state);
    }

    /// <summary>
    /// What the server says: that the client is connected, that a channel is closed to it, or an event. With that may come what has changed
    /// for the player who listens.
    /// </summary>
    internal sealed record Frame(string op = "", string channel = "", string socketId = "", string @event = "", string data = "",
        string? changes = null);
}
