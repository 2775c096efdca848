using Orvane.Game.Net.Transport.Designs;

namespace Orvane.Game.Regional.Channel;

/// <summary>The connection that brings the regional server's announcements.</summary>
public sealed class ChinaWebSocketManager : DesignManager<ChinaWebSocketManager>
{
    public bool IsInitialized() => Pending.Noted(false);

    /// <summary>Before the first connection.</summary>
    public void Init() => Pending.Note();

    public void Connect() => Pending.Note();
}
