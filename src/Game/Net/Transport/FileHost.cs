namespace Orvane.Game.Net.Transport;

/// <summary>Fetches pictures, sounds and other files that are no answers of the game server.</summary>
public static class FileHost
{
    private static readonly HttpClient web = new() { Timeout = TimeSpan.FromSeconds(60) };

    /// <summary>The task fails when there is no such file, no such host or no host at all.</summary>
    public static async Task<byte[]> Fetch(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out Uri? uri) && uri.Scheme.StartsWith("http", StringComparison.Ordinal)
            ? await web.GetByteArrayAsync(uri).ConfigureAwait(false)
            : throw new HttpRequestException($"'{address}' is no address of a file host.");
}
