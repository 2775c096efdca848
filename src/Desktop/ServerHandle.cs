using System.Collections.Concurrent;
using Orvane.Game.Battle.Service;
using Orvane.Game.Engine.Config.Languages;
using Orvane.Game.Engine.Popups;
using Orvane.Game.Engine.Popups.Panels;
using Orvane.Game.Engine.Shared;
using Orvane.LocalServer;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>The server of this run: the one the player named, or the game's own, which lives as long as this.</summary>
internal sealed class ServerHandle : IDisposable
{
    private const string PortKey = "ServerPort";
    private const float SecondsOnItsWay = 1;

    private readonly Uri? other;
    private readonly Prefs prefs;
    private readonly ServerOptions setup;
    private readonly ConcurrentQueue<(string Address, string Text)> letters = [];
    private Task<GameServer>? own;

    public ServerHandle(Options options, string folder, Prefs prefs, LogBook log)
    {
        this.prefs = prefs;
        other = options.Server;
        setup = new(folder, Path.Combine(AppContext.BaseDirectory, "content"))
        {
            IsRegional = options.IsRegional,
            Judge = new BattleJudge(),
            OnWarning = log.Warn,
            OnError = log.Error,
            // They hold codes, which no log may.
            OnMail = (address, text) => letters.Enqueue((address, text)),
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
                string address = own!.GetAwaiter().GetResult().Address;
                KeepPort(new Uri(address).Port);
                Console.WriteLine($"Others on this computer join you with ./play --server {address}");
                return address;
            }
            catch (DamageException damage)
            {
                mend(damage);
                Start();
            }
        }
    }

    /// <summary>Nobody else brings the server's mail, so the game shows it, and the terminal for whoever plays elsewhere.</summary>
    public void HandOutLetters(GameRun game)
    {
        while (letters.TryDequeue(out (string Address, string Text) letter))
        {
            Console.WriteLine($"Mail to {letter.Address}: {letter.Text}");
            game.Do(() => Deliver(letter.Address, letter.Text));
        }
    }

    /// <summary>What the player has asked for tells first that it is on its way. No letter takes the place of an open question.</summary>
    private static void Deliver(string address, string text) => SharedManager.Instance.DelayAction(() =>
    {
        if (GameRun.Current.Stage.Find<OptionPanel>() != null) Deliver(address, text);
        else Show(address, text);
    }, SecondsOnItsWay);

    private static void Show(string address, string text)
    {
        string title = "A letter for {0}".Translate(address);
        if (text.Split(' ').FirstOrDefault(static word => word.StartsWith("http", StringComparison.Ordinal)) is { } page)
            AlertController.ShowOptionPanel(title, text, open =>
            {
                if (open) WebPages.Open(page);
            }, "Open".Translate(), "Close".Translate());
        else AlertController.ShowAlert(title, text);
    }

    public void Dispose()
    {
        if (own is { IsCompletedSuccessfully: true }) own.Result.DisposeAsync().AsTask().Wait();
    }

    private void KeepPort(int port)
    {
        if (prefs.GetInt(PortKey) == port) return;
        prefs.Set(PortKey, port);
        prefs.Save();
    }

    private void Start() => own = Task.Run(async () =>
    {
        GameServer server = await StartNear(prefs.GetInt(PortKey));
        _ = server.Prepare();
        return server;
    });

    /// <summary>
    /// Guests find the server where it was last time. Another program may have taken the place: then it is any that is free.
    /// </summary>
    private async Task<GameServer> StartNear(int last)
    {
        try
        {
            return await GameServer.Start(setup with { Port = last is > 0 and <= ushort.MaxValue ? last : 0 });
        }
        catch (ServerException fault) when (last != 0 && fault is not DamageException)
        {
            return await StartNear(0);
        }
    }
}
