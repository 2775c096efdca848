using System.Collections.Concurrent;
using Orvane.Game.Battle.Service;
using Orvane.Game.Net.Transport;
using Orvane.Game.Settings.Account;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Runtime;

namespace Orvane.Desktop;

/// <summary>The server of this run: the one the player named, or the game's own, which lives as long as this.</summary>
internal sealed class ServerHandle : IDisposable
{
    internal const string PortKey = "ServerPort";

    private readonly Uri? other;
    private readonly Prefs prefs;
    private readonly LogBook log;
    private readonly ServerOptions setup;
    private readonly ConcurrentQueue<Letter> letters = [];
    private Task<GameServer>? own;

    public ServerHandle(Options options, string folder, Prefs prefs, LogBook log)
    {
        (this.prefs, this.log) = (prefs, log);
        other = options.Server;
        setup = new(folder, Path.Combine(AppContext.BaseDirectory, "content"))
        {
            IsRegional = options.IsRegional,
            Judge = new BattleJudge(),
            OnWarning = log.Warn,
            OnError = log.Error,
            // They hold codes, which no log may.
            OnMail = (address, text) => letters.Enqueue(new() { Address = address, Text = text }),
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
                string invitation = $"Others on this computer join you by starting the game with --server {address}{(setup.IsRegional ? " --regional" : "")}";
                Console.WriteLine(invitation);
                // Not everybody sees a console.
                log.Note(invitation);
                return address;
            }
            catch (DamageException damage)
            {
                mend(damage);
                Start();
            }
        }
    }

    /// <summary>Who has played on the game's own server, the last one first; nobody when it is another one.</summary>
    public OvUser[] FindPlayers() => own?.Result.FindPlayers().Result ?? [];

    public bool Knows(string? deviceKey) => deviceKey != null && own?.Result.Knows(deviceKey).Result == true;

    /// <summary>Who plays on the game's own server beside this player.</summary>
    public string[] FindGuests(int playerId) => own?.Result.FindOthers(playerId).Result ?? [];

    public void Admit(OvUser player, string deviceKey) => own!.Result.Admit(player.Id, deviceKey).Wait();

    /// <summary>Nobody else brings the server's mail. Each game shows its own player's, and the terminal all of it.</summary>
    public void HandOutLetters(GameRun game)
    {
        while (letters.TryDequeue(out Letter? letter))
        {
            Console.WriteLine($"Mail to {letter.Address}: {letter.Text}");
            Letter own = letter;
            game.Do(() => _ = HandOut(own));
        }
    }

    private async Task HandOut(Letter letter)
    {
        if (!await own!.Result.Deliver(letter.Address, letter.Text, DeviceKeyHelper.GetDeviceKey())) Letters.Deliver(letter);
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
