using System.Net.Http.Headers;

namespace Orvane.Game.Engine.Core.Web;

/// <summary>Fetches pictures, sounds and other files that are no answers of the game server.</summary>
public static class FileHost
{
    private static readonly HttpClient web = new(new SocketsHttpHandler { Proxy = NearProxy.Instance })
        { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>
    /// The task fails when there is no such file, no such host or no host at all. A fresh file comes from the host itself. Progress
    /// runs from 0 to 1 and is told on any thread.
    /// </summary>
    public static async Task<byte[]> Fetch(string address, int seconds = 60, bool isFresh = false, Action<float>? progressed = null,
        CancellationToken stop = default)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || !uri.Scheme.StartsWith("http", StringComparison.Ordinal))
            throw new HttpRequestException($"'{address}' is no address of a file host.");
        using CancellationTokenSource patience = CancellationTokenSource.CreateLinkedTokenSource(stop);
        patience.CancelAfter(TimeSpan.FromSeconds(seconds));
        using HttpRequestMessage request = new(HttpMethod.Get, uri);
        if (isFresh)
        {
            request.Headers.CacheControl = new CacheControlHeaderValue { MaxAge = TimeSpan.Zero, NoCache = true, NoStore = true };
            request.Headers.Pragma.ParseAdd("no-cache");
        }
        using HttpResponseMessage reply = await web.SendAsync(request, HttpCompletionOption.ResponseHeadersRead, patience.Token)
            .ConfigureAwait(false);
        HttpContent content = reply.EnsureSuccessStatusCode().Content;
        if (progressed == null || content.Headers.ContentLength is not { } length)
            return await content.ReadAsByteArrayAsync(patience.Token).ConfigureAwait(false);
        byte[] file = new byte[length];
        using Stream stream = await content.ReadAsStreamAsync(patience.Token).ConfigureAwait(false);
        for (int read = 0; read < length;)
        {
            int more = await stream.ReadAsync(file.AsMemory(read), patience.Token).ConfigureAwait(false);
            if (more == 0) throw new EndOfStreamException();
            read += more;
            progressed((float)read / length);
        }
        return file;
    }

    /// <summary>Names come from the server: one that could be a path names no file.</summary>
    public static bool IsPlainName(string name) => name.Length > 0 && name is not ("." or "..") && !name.AsSpan().ContainsAny('/', '\\');
}
