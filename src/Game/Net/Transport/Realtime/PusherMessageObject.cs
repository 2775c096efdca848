using System.Text.Json;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Json;

namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>One pushed event with its message.</summary>
public sealed class PusherMessageObject
{
    public string eventType = "";
    public OvMessage? pusherMessage;

    /// <summary>What the player has with it; null when nothing of theirs has changed.</summary>
    public ChangeSpan? Changes { get; set; }

    /// <summary>Some services call the event "event" and send the message as a text within the text, called "data".</summary>
    internal static PusherMessageObject? Read(string text)
    {
        PusherMessageObject? read = JsonSerializer.Deserialize<PusherMessageObject>(text, GameJson.Options);
        if (read is not { pusherMessage: null }) return read;
        Other other = JsonSerializer.Deserialize<Other>(text, GameJson.Options)!;
        return other.data == null ? read
            : new() { eventType = other.@event ?? "", pusherMessage = JsonSerializer.Deserialize<OvMessage>(other.data, GameJson.Options) };
    }

    private sealed record Other(string? @event = null, string? data = null);
}
