using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Orvane.Model.Records.Social;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Json;

namespace Orvane.LocalServer;

/// <summary>
/// Tells the clients that listen to a channel what happens on it. Whoever
/// wants to hear what concerns one player or fleet alone needs a permission.
/// </summary>
internal sealed class Hub
{
    /// <summary>Regional games keep it open. There they hear what runs over every player's screen.</summary>
    public const string NoticeSocket = "/messageSocket";

    public const string Notices = "notices";

    private const int GoldenBanner = 1;

    private readonly ConcurrentDictionary<Listener, bool> listeners = new();
    private readonly byte[] key = RandomNumberGenerator.GetBytes(32);

    /// <summary>The channels on which a player listens now.</summary>
    public IEnumerable<string> ChannelsOf(int playerId) =>
        listeners.Keys.Where(listener => listener.IsOf(playerId)).SelectMany(static listener => listener.Channels).Distinct();

    public IEnumerable<int> PlayersOn(string channel) => listeners.Keys.Where(listener => listener.Hears(channel))
        .Select(static listener => listener.PlayerId).Where(static player => player != 0).Distinct();

    /// <summary>Whose games are connected.</summary>
    public IEnumerable<int> Players =>
        listeners.Keys.Select(static listener => listener.PlayerId).Where(static player => player != 0).Distinct();

    /// <summary>Whose regional game hears what runs over the screen.</summary>
    public IEnumerable<int> Readers => listeners.Keys
        .Select(static listener => listener.ReaderId).Where(static player => player != 0).Distinct();

    /// <summary>Opens one closed channel to one connection of a player.</summary>
    public string Permit(int playerId, string socketId, string channel)
    {
        if (listeners.Keys.FirstOrDefault(listener => listener.Id == socketId) is { } asker) asker.Permit(playerId, channel);
        return KeyOf(socketId, channel);
    }

    /// <summary>The player doesn't belong there any more, whatever they were permitted before.</summary>
    public void Close(int playerId, string channel)
    {
        foreach (Listener listener in listeners.Keys) listener.Shut(playerId, channel);
    }

    /// <param name="changesFor">What the message's answer has changed for a player.</param>
    public void Send(string channel, OvMessage message, Func<int, ChangeSpan?> changesFor)
    {
        if (channel == Notices)
        {
            Notify(message);
            return;
        }
        string data = JsonSerializer.Serialize(new { eventType = "message", pusherMessage = message }, GameJson.Options);
        string plain = JsonSerializer.Serialize(new { op = "event", channel, @event = "message", data }, GameJson.Options);
        foreach (Listener listener in listeners.Keys.Where(listener => listener.Hears(channel)))
        {
            if (changesFor(listener.PlayerId) is { } changes)
                listener.Tell(new { op = "event", channel, @event = "message", data, changes = $"{changes}" });
            else listener.Tell(plain);
        }
        // Whoever has just signed in asks for permissions of their own. Whoever was there before hears no more, nor any code.
        if (message.ActivityType == ActivityType.DeviceLogin)
            foreach (Listener listener in listeners.Keys) listener.Shut(message.ToUserId);
    }

    /// <summary>Serves one client until it leaves.</summary>
    public Task Talk(WebSocket socket, CancellationToken end)
    {
        Listener listener = new(socket, end);
        Task service = Serve(listener, socket, text =>
        {
            HandleMessage(listener, text);
            return Task.CompletedTask;
        }, end);
        // The client asks for its permissions as soon as it hears this, so it has to be known by then.
        listener.Tell(new { op = "connected", socketId = listener.Id });
        return service;
    }

    /// <summary>Talks to a player's game that asks, and hears notices beside its answers.</summary>
    public Task Talk(WebSocket socket, int playerId, Func<string, Task<string>> answer, CancellationToken end)
    {
        Listener listener = new(socket, end) { ReaderId = playerId };
        return Serve(listener, socket, async text => listener.Tell(await answer(text)), end);
    }

    private void Notify(OvMessage message)
    {
        var notice = new { TypeName = "S2C_BroadcastNotice_Ntc", Notice = message.MessageString, NoticeBgType = GoldenBanner };
        foreach (Listener listener in listeners.Keys)
            if (listener.ReaderId == message.ToUserId) listener.Tell(notice);
    }

    private async Task Serve(Listener listener, WebSocket socket, Func<string, Task> hear, CancellationToken end)
    {
        listeners[listener] = true;
        try
        {
            await foreach (string text in socket.Objects(end)) await hear(text);
        }
        finally
        {
            listeners.TryRemove(listener, out _);
            listener.End();
        }
    }

    private string KeyOf(string socketId, string channel) =>
        Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes($"{socketId}:{channel}")));

    private void HandleMessage(Listener listener, string text)
    {
        try
        {
            using JsonDocument message = JsonDocument.Parse(text);
            Handle(listener, message.RootElement);
        }
        catch (Exception fault) when (fault is JsonException or InvalidOperationException)
        {
            // It holds half a letter, or more than one object. The next one may be better.
        }
    }

    private void Handle(Listener listener, JsonElement message)
    {
        string op = Value("op");
        string channel = Value("channel");
        if (op == "unsubscribe") listener.Leave(channel);
        if (op != "subscribe") return;
        bool isOpen = !ChannelNames.NeedsPermission(channel)
            || listener.IsPermitted(channel) && Value("auth") == KeyOf(listener.Id, channel);
        if (isOpen) listener.Join(channel);
        listener.Tell(new { op = isOpen ? "subscribed" : "refused", channel });

        string Value(string name) => message.TryGetProperty(name, out JsonElement value) ? value.ToString() : "";
    }
}
