using System.Collections.Concurrent;
using Orvane.LocalServer;

namespace Orvane.Game.Tests;

/// <summary>A server of the test's own, whose tables may change while it is closed. Its address stays the same.</summary>
internal sealed class ChangingServer : IAsyncDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-");
    private readonly ConcurrentQueue<string> requests = new(), faults = new();
    private readonly int port = Ports.Take();
    private GameServer? server;
    private volatile bool hasFailed;

    /// <summary>The shipped one, until a table changes.</summary>
    private string content = TestServer.Content;

    private ChangingServer() { }

    public string Address { get; private set; } = "";
    public GameServer Server => server!;
    public TestClock Clock { get; } = new();

    /// <summary>What becomes of an answer on its way: its path and text are given, from any thread.</summary>
    public Func<string, string, string> OnAnswer { get; set; } = static (_, text) => text;

    /// <summary>From a request whose path ends so on, nobody gets an answer any more.</summary>
    public string? FailsFrom { get; set; }

    public static async Task<ChangingServer> Start(bool isRegional = false)
    {
        ChangingServer own = new();
        await own.Open(isRegional);
        return own;
    }

    public async Task Open(bool isRegional = false)
    {
        FailsFrom = null;
        hasFailed = false;
        server = await GameServer.Start(new($"{folder}/data", content)
        {
            Tables = content == TestServer.Content ? DesignTables.Shipped : null,
            WaitsForDisk = false,
            Port = port,
            Clock = Clock,
            IsRegional = isRegional,
            Answers = [typeof(GameServer).Assembly, typeof(ChangingServer).Assembly],
            OnRequest = path =>
            {
                requests.Enqueue(path);
                if (FailsFrom != null && path.EndsWith(FailsFrom, StringComparison.Ordinal)) hasFailed = true;
                if (hasFailed) throw new IOException("The server has trouble.");
            },
            OnAnswer = (path, text) => OnAnswer(path, text),
            OnError = faults.Enqueue,
        });
        Address = server.Address;
    }

    public async Task Close()
    {
        if (server != null) await server.DisposeAsync();
        server = null;
    }

    /// <summary>Opens again with another text in one of its tables.</summary>
    public async Task Change(string table, string before, string after)
    {
        await Close();
        if (content == TestServer.Content) content = CopyContent();
        string path = $"{content}/designs/{table}.xml";
        string text = File.ReadAllText(path);
        Assert.Contains(before, text);
        File.WriteAllText(path, text.Replace(before, after));
        await Open();
    }

    /// <summary>What was asked since the last time, in the order of the alphabet: some of it is asked at once.</summary>
    public string[] TakeRequests()
    {
        string[] taken = [.. requests.Select(path => path[(path.LastIndexOf('/') + 1)..]).Order(StringComparer.Ordinal)];
        requests.Clear();
        return taken;
    }

    private string CopyContent()
    {
        string designs = Directory.CreateDirectory($"{folder}/designs").FullName;
        foreach (string file in Directory.EnumerateFiles($"{TestServer.Content}/designs"))
            File.Copy(file, $"{designs}/{Path.GetFileName(file)}");
        foreach (string other in new[] { "art", "texts" })
            File.CreateSymbolicLink($"{folder}/{other}", $"{TestServer.Content}/{other}");
        return folder.FullName;
    }

    public async ValueTask DisposeAsync()
    {
        await Close();
        folder.Delete(true);
        Assert.Empty(faults);
    }
}
