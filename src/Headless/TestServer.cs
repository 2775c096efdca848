using System.Collections.Concurrent;
using Orvane.LocalServer;

namespace Orvane.Headless;

/// <summary>The real server, one for all tests of a program. It starts with the first player and leaves nothing behind.</summary>
public static class TestServer
{
    private static readonly Lazy<GameServer> running = new(Start);

    private static readonly ConcurrentDictionary<string, string> mails = new();

    public static GameServer Instance => running.Value;

    /// <summary>The folder with the game's content.</summary>
    public static string Content { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    private static DesignTables Tables { get; } = new(Path.Combine(Content, "designs"));

    /// <summary>The last mail to that address.</summary>
    public static string MailTo(string address) => mails[address];

    internal static ServerOptions OptionsFor(DirectoryInfo data) => new(data.FullName, Content)
    {
        Tables = Tables,
        FindsForgottenSaves = true,
        PlayersMeet = false,
        OnMail = (address, text) => mails[address] = text,
        OnWarning = Console.Error.WriteLine,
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
