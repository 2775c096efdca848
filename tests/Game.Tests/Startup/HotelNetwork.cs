using System.Collections.Concurrent;
using System.Net;
using System.Text;
using Orvane.Headless;

namespace Orvane.Game.Tests.Startup;

/// <summary>Stands between a game and its server, and answers in the server's place when it likes.</summary>
internal sealed class HotelNetwork : IDisposable
{
    private readonly HttpListener listener = new();
    private readonly HttpClient web = new();
    private readonly string server;

    public HotelNetwork(string server)
    {
        this.server = server;
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Serve();
    }

    public string Address { get; } = $"http://127.0.0.1:{Ports.Take()}";

    /// <summary>The paths that were asked for.</summary>
    public ConcurrentDictionary<string, bool> Asked { get; } = new();

    /// <summary>What becomes of a reply: its path and text are given.</summary>
    public Func<string, string, string> Change { get; set; } = static (_, text) => text;

    public void Dispose()
    {
        listener.Close();
        web.Dispose();
    }

    private async Task Serve()
    {
        while (listener.IsListening) _ = Answer(await listener.GetContextAsync());
    }

    private async Task Answer(HttpListenerContext call)
    {
        string path = call.Request.Url!.AbsolutePath;
        // Sockets are opened beside the game, at any time, and don't get through here; nor is it known when the game asks what it missed.
        if (!call.Request.IsWebSocketRequest && !path.EndsWith("/ListChanges", StringComparison.Ordinal)) Asked[path] = true;
        using HttpRequestMessage message = new(new(call.Request.HttpMethod), server + call.Request.RawUrl);
        if (call.Request.HasEntityBody)
        {
            message.Content = new StreamContent(call.Request.InputStream);
            message.Content.Headers.Add("Content-Type", call.Request.ContentType);
        }
        using HttpResponseMessage reply = await web.SendAsync(message);
        call.Response.StatusCode = (int)reply.StatusCode;
        call.Response.Close(Encoding.UTF8.GetBytes(Change(path, await reply.Content.ReadAsStringAsync())), true);
    }
}
