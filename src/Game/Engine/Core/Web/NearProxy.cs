using System.Net;

namespace Orvane.Game.Engine.Core.Web;

/// <summary>
/// The proxy that the player's computer is set to use, but not for a server on the computer itself: no proxy could find it.
/// </summary>
public sealed class NearProxy : IWebProxy
{
    public static NearProxy Instance { get; } = new();

    public ICredentials? Credentials { get => HttpClient.DefaultProxy.Credentials; set => throw new NotSupportedException(); }

    public bool IsBypassed(Uri host) => host.IsLoopback || HttpClient.DefaultProxy.IsBypassed(host);

    public Uri? GetProxy(Uri destination) => HttpClient.DefaultProxy.GetProxy(destination);
}
