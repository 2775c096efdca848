/*
 * Serves one named file over HTTP on the local machine, so that downloads can be tried against a
 * real server. The constructor starts the listener and leaves Serve running unawaited; a test
 * builds its requests from Address and afterwards reads Requests. Dispose closes the listener,
 * which ends the loop.
 */
using System.Net;

namespace Orvane.Game.Tests.Engine.Files;

internal sealed class FileServer : IDisposable
{
    private readonly HttpListener listener = new();

    /// <summary>It has one file, which can be asked for below any host's name.</summary>
    public FileServer(string name, byte[]? content = null)
    {
        listener.Prefixes.Add(Address + "/");
        listener.Start();
        _ = Serve(name, content ?? "a picture"u8.ToArray());
    }

    public string Address { get; } = $"http://127.0.0.1:{Ports.Take()}";
    public List<string> Requests { get; } = [];

    public void Dispose() => listener.Close();

    private async Task Serve(string name, byte[] content)
    {
        while (listener.IsListening)
        {
            HttpListenerContext call = await listener.GetContextAsync();
            // The first folder of the path plays the host: /second/late.png gives "second", and
            // only there is late.png found.
            string host = call.Request.Url!.Segments[1].TrimEnd('/');
            Requests.Add($"{host} {call.Request.QueryString["attempt"]}");
            bool isThere = Uri.UnescapeDataString(call.Request.Url.AbsolutePath) == $"/{host}/{name}" && name switch
            {
                "late.png" => host == "second",
                "gone.png" => false,
                _ => true,
            };
            if (!isThere) call.Response.StatusCode = 404;
            call.Response.Close(name == "empty.png" ? [] : content, true);
        }
    }
}
