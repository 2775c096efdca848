namespace Orvane.Game.Net.Transport.Realtime;

/// <summary>How the connection for pushed messages stands.</summary>
public enum PusherConnectionState
{
    Uninitialized,
    Connecting,
    Connected,
    Disconnecting,
    Disconnected,
    WaitingToReconnect,
}
