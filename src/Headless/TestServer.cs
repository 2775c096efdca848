using System.Collections.Concurrent;
using Orvane.LocalServer;
using Orvane.Runtime;

namespace Orvane.Headless;

/// <summary>
/// The real server. It answers one request after the other, so the tests of a program
/// share a few of them. Each starts with its first player and leaves nothing behind.
/// </summary>
public static class TestServer
{
    /// <summary>Nothing answers there. Whoever asks for it on purpose isn't warned.</summary>
    public const string Nowhere = "/StatsService/NoSuchThing2";

    private static readonly Lazy<GameServer>[] running = [.. Enumerable.Range(0, 4).Select(static _ => new Lazy<GameServer>(Start))];

    private static readonly ConcurrentDictionary<string, string> mails = new();

    /// <summary>Names the tests that run here: their players meet, since all have the same server.</summary>
    public static Func<string> TestsHere { get; set; } = static () => "";

    public static GameServer Instance => running[TestsHere().Sum(static letter => letter) % running.Length].Value;

    /// <summary>The folder with the game's content.</summary>
    public static string Content { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    /// <summary>The same for all games, so that they share what was read of it.</summary>
    public static IFiles Shipped { get; } = new DiskFiles(Content);

    internal static DesignTables Tables { get; } = DesignTables.Shipped;

    /// <summary>The last mail to that address.</summary>
    public static string MailTo(string address) => mails[address];

    internal static ServerOptions OptionsFor(DirectoryInfo data) => new(data.FullName, Content)
    {
        Tables = Tables,
        FindsForgottenSaves = true,
        PlayersMeet = false,
        WaitsForDisk = false,
        PasswordRounds = 1000,
        BattleLuck = static moment => new((int)(moment.Ticks / TimeSpan.TicksPerSecond % int.MaxValue)),
        OnMail = (address, text) => mails[address] = text,
        OnWarning = static warning =>
        {
            if (!warning.Contains(Nowhere)) Console.Error.WriteLine(warning);
        },
        OnMisfit = FittingRequests.Misfits.Enqueue,
        OnError = Console.Error.WriteLine,
    };

    private static GameServer Start()
    {
        DirectoryInfo data = Directory.CreateTempSubdirectory("orvane-");
        GameServer server = GameServer.Start(OptionsFor(data)).Result;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            server.DisposeAsync().AsTask().Wait();
            data.Delete(true);
        };
        return server;
    }
}
