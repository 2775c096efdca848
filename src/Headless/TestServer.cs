using Orvane.LocalServer;

namespace Orvane.Headless;

/// <summary>The real server, one for all tests of a program. It starts with the first player and leaves nothing behind.</summary>
public static class TestServer
{
    private static readonly Lazy<GameServer> running = new(Start);

    public static GameServer Instance => running.Value;

    /// <summary>The folder with the game's content.</summary>
    public static string Content { get; } = Path.Combine(AppContext.BaseDirectory, "content");

    private static GameServer Start()
    {
        DirectoryInfo data = Directory.CreateTempSubdirectory("orvane-");
        GameServer server = GameServer.Start(new(data.FullName, Content)
        {
            FindsForgottenSaves = true,
            OnWarning = Console.Error.WriteLine,
            OnError = Console.Error.WriteLine,
        }).Result;
        AppDomain.CurrentDomain.ProcessExit += (_, _) =>
        {
            server.DisposeAsync().AsTask().Wait();
            data.Delete(true);
        };
        return server;
    }
}
