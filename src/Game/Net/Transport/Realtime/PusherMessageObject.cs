namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>One pushed event with its message.</summary>
public sealed class PusherMessageObject
{
    public string eventType = "";
    public OvMessage? pusherMessage;
}
