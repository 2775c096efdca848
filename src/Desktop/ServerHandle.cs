using Orvane.Game.Battle.Service;
using Orvane.LocalServer;

namespace Orvane.Desktop;

/// <summary>The server of this run: the one the player named, or the game's own, which lives as long as this.</summary>
internal sealed class ServerHandle : IDisposable
{
    private readonly Uri? other;
    private readonly ServerOptions setup;
    private Task<GameServer>? own;

    public ServerHandle(Options options, string folder, LogBook log)
    {
        other = options.Server;
        setup = new(folder, Path.Combine(AppContext.BaseDirectory, "content"))
        {
            IsRegional = options.IsRegional,
            Judge = new BattleJudge(),
            OnWarning = log.Warn,
            OnError = log.Error,
            // They hold codes, which no log may.
            OnMail = static (address, text) => Console.WriteLine($"Mail to {address}: {text}"),
        };
        if (other == null) Start();
    }

    /// <summary>Address and port of another server; empty for the game's own.</summary>
    public string Name => other?.Authority ?? "";

    /// <summary>Waits until the server answers. When its files are damaged, somebody has to choose what becomes of them.</summary>
    public string FindAddress(Action<DamageException> mend)
    {
        if (other != null) return other.ToString().TrimEnd('/');
        while (true)
        {
            try
            {
                return own!.GetAwaiter().GetResult().Address;
            }
            catch (DamageException damage)
            {
                mend(damage);
                Start();
            }
        }
    }

    public void Dispose()
    {
        if (own is { IsCompletedSuccessfully: true }) own.Result.DisposeAsync().AsTask().Wait();
    }

    private void Start() => own = Task.Run(async () =>
    {
        GameServer server = await GameServer.Start(setup);
        _ = server.Prepare();
        return server;
    });
}
