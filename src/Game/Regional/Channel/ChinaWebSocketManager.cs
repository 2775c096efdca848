namespace Orvane.Game.Regional.Channel;

/// <summary>The connection that brings the regional server's announcements.</summary>
public sealed class ChinaWebSocketManager : SingletonManager<ChinaWebSocketManager>
{
}
