using Orvane.LocalServer;

namespace Orvane.Desktop;

/// <summary>The server of this run: the one the player named, or the game's own, which lives as long as this.</summary>
internal sealed class ServerHandle : IDisposable
{
    private readonly Uri? other;
    private readonly Task<GameServer>? own;

    public ServerHandle(Options options, string folder, LogBook log)
    {
        other = options.Server;
        ServerOptions setup = new(folder, Path.Combine(AppContext.BaseDirectory, "content"))
        {
            IsRegional = options.IsRegional,
            OnWarning = log.Warn,
            OnError = log.Error,
            // They hold codes, which no log may.
            OnMail = static (address, text) => Console.WriteLine($"Mail to {address}: {text}"),
        };
        if (other == null) own = Task.Run(async () =>
        {
            GameServer server = await GameServer.Start(setup);
            _ = server.Prepare();
            return server;
        });
    }

    /// <summary>Waits until the server answers.</summary>
    public string Address => own?.GetAwaiter().GetResult().Address ?? other!.ToString().TrimEnd('/');

    public void Dispose()
    {
        if (own is { IsCompletedSuccessfully: true }) own.Result.DisposeAsync().AsTask().Wait();
    }
}
