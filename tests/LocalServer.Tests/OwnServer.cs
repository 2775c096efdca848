using System.Xml.Linq;
using Orvane.Headless;
using Orvane.LocalServer;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Requests;

namespace Orvane.ServerTests;

/// <summary>A server of the test's own, with a folder of its own, that also gives the <see cref="SampleAnswers"/>.</summary>
internal sealed class OwnServer(bool isRegional = false) : IAsyncDisposable
{
    private static readonly HttpClient web = new() { Timeout = Bench.LongestAnswer };
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("orvane-");

    private GameServer? server;
    private int heard;

    public GameServer Server => server ??= GameServer.Start(Options).Result;
    public string Folder => folder.FullName;
    public List<string> Warnings { get; } = [];
    public List<string> Errors { get; } = [];

    /// <summary>How many requests have come.</summary>
    public int Heard => Volatile.Read(ref heard);

    public ServerOptions Options => OptionsFor(Folder) with
    {
        IsRegional = isRegional, OnWarning = Warnings.Add, OnError = Errors.Add, OnRequest = _ => Interlocked.Increment(ref heard),
    };

    public static ServerOptions OptionsFor(string folder) => new(folder, Path.Combine(AppContext.BaseDirectory, "content"))
    {
        Clock = new TestClock(),
        Tables = DesignTables.Shipped,
        FindsForgottenSaves = true,
        Answers = [typeof(GameServer).Assembly, typeof(SampleAnswers).Assembly],
    };

    public string SignIn() => Server.Do(world => world.Welcome(new OvUser { Name = "Pim" }).SignIn()).Result;

    /// <summary>Sends a request without a form when no body is given.</summary>
    public async Task<XElement> Ask(string pathAndQuery, string? body = null, string? number = null) =>
        XElement.Parse(await Read(pathAndQuery, body, number));

    public async Task<string> Read(string pathAndQuery, string? body = null, string? number = null)
    {
        using HttpRequestMessage request = new(body == null ? HttpMethod.Get : HttpMethod.Post, Server.Address + pathAndQuery);
        if (body != null) request.Content = new StringContent(body);
        if (number != null) request.Headers.Add(RequestNumber.Header, number);
        using HttpResponseMessage reply = await web.SendAsync(request);
        return await reply.EnsureSuccessStatusCode().Content.ReadAsStringAsync();
    }

    public async Task Stop()
    {
        await Server.DisposeAsync();
        server = null;
    }

    public async ValueTask DisposeAsync()
    {
        if (server != null) await Stop();
        folder.Delete(true);
    }
}
