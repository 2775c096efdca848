using System.Net.Http.Headers;

namespace Orvane.Game.Net.Transport;

/// <summary>Fetches pictures, sounds and other files that are no answers of the game server.</summary>
public static class FileHost
{
    private static readonly HttpClient web = new(new SocketsHttpHandler { Proxy = NearProxy.Instance }) { Timeout = Timeout.InfiniteTimeSpan };

    /// <summary>The task fails when there is no such file, no such host or no host at all. A fresh file comes from the host itself.</summary>
    public static async Task<byte[]> Fetch(string address, int seconds = 60, bool isFresh = false)
    {
        if (!Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) || !uri.Scheme.StartsWith("http", StringComparison.Ordinal))
            throw new HttpRequestException($"'{address}' is no address of a file host.");
        using CancellationTokenSource patience = new(TimeSpan.FromSeconds(seconds));
        using HttpRequestMessage request = new(HttpMethod.Get, uri);
        if (isFresh)
        {
            request.Headers.CacheControl = new CacheControlHeaderValue { MaxAge = TimeSpan.Zero, NoCache = true, NoStore = true };
            request.Headers.Pragma.ParseAdd("no-cache");
        }
        using HttpResponseMessage reply = await web.SendAsync(request, patience.Token).ConfigureAwait(false);
        return await reply.EnsureSuccessStatusCode().Content.ReadAsByteArrayAsync(patience.Token).ConfigureAwait(false);
    }

    /// <summary>Names come from the server: one that could be a path names no file.</summary>
    public static bool IsPlainName(string name) => name.Length > 0 && name is not ("." or "..") && !name.AsSpan().ContainsAny('/', '\\');
}
