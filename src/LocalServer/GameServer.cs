using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Net.WebSockets;
using System.Text;
using Microsoft.AspNetCore.Builder;
using Microsoft.AspNetCore.Connections;
using Microsoft.AspNetCore.Hosting.Server;
using Microsoft.AspNetCore.Hosting.Server.Features;
using Microsoft.AspNetCore.Http;
using Microsoft.AspNetCore.Http.Features;
using Microsoft.AspNetCore.Server.Kestrel.Core;
using Microsoft.AspNetCore.Server.Kestrel.Transport.Sockets;
using Microsoft.AspNetCore.WebSockets;
using Microsoft.Extensions.Logging.Abstractions;
using Microsoft.Extensions.Options;
using Orvane.Model.Records.Account;
using Orvane.Model.Rules.Requests;
using Orvane.Model.Shared.Enums;

namespace Orvane.LocalServer;

/// <summary>
/// The game server that runs in the game's own process and answers on the loopback address. It uses the web server without a
/// host around it: that starts sooner and leaves the process's signals alone.
/// </summary>
public sealed class GameServer : IHttpApplication<HttpContext>, IAsyncDisposable
{
    /// <summary>In bytes. The report of a long battle is the largest.</summary>
    private const int LargestRequest = 4_000_000;

    private readonly Dispatcher dispatcher;
    private readonly KestrelServer web;
    private readonly ServerOptions options;
    private readonly WebSocketMiddleware sockets;
    private readonly CancellationTokenSource closing = new();
    private readonly ConcurrentDictionary<string, TimeProvider> clocks = new();
    private int addresses;

    private GameServer(ServerOptions options)
    {
        Action<string, string> post = options.OnMail;
        options = options with
        {
            OnMail = (address, text) => post(address, text.Replace(ServerOptions.OwnAddress, Address, StringComparison.Ordinal)),
        };
        this.options = options;
        Store = new Store(options);
        dispatcher = new Dispatcher(options, Store);
        KestrelServerOptions listening = new() { AddServerHeader = false, Limits = { MaxRequestBodySize = LargestRequest } };
        // All clients are on this computer: when one is slow, so is the server, and a request that was cut off would only come again.
        listening.Limits.MinRequestBodyDataRate = listening.Limits.MinResponseDataRate = null;
        listening.Limits.RequestHeadersTimeout = listening.Limits.KeepAliveTimeout = TimeSpan.FromDays(1);
        listening.Listen(IPAddress.Loopback, options.Port);
        SocketTransportFactory transport = new(Options.Create(new SocketTransportOptions()), NullLoggerFactory.Instance);
        // Opens the sockets that clients ask for, and leaves all other requests to the answers.
        sockets = new(Answer, Options.Create(new WebSocketOptions()), NullLoggerFactory.Instance);
        web = new KestrelServer(Options.Create(listening), transport, NullLoggerFactory.Instance);
    }

    /// <summary>Where the server listens, such as "http://127.0.0.1:41234".</summary>
    public string Address => web.Features.Get<IServerAddressesFeature>()!.Addresses.First();

    internal Store Store { get; }

    /// <summary>Comes back when the server answers; a <see cref="ServerException"/> says why it can't.</summary>
    public static async Task<GameServer> Start(ServerOptions options)
    {
        // Some computers forget the date. What is on offer each day has begun later.
        if (options.Clock.GetUtcNow().UtcDateTime < Turn.Origin)
            throw new ServerException("This computer's clock shows the year {0}. Please set it, and start the game again.", null,
                $"{options.Clock.GetLocalNow().Year}");
        GameServer server = new(options);
        try
        {
            await server.web.StartAsync(server, default).ConfigureAwait(false);
            return server;
        }
        // An IOException tells that the port is taken, a SocketException that the system keeps it for itself.
        catch (Exception error) when (error is IOException or SocketException)
        {
            await server.DisposeAsync().ConfigureAwait(false);
            throw error.InnerException is AddressInUseException
                ? new ServerException("Port {0} is taken by another program. Choose another one.", error, $"{options.Port}")
                : new ServerException("No connection can be opened on this machine. ({0})", error, error.Message);
        }
    }

    /// <summary>Works out what every client asks first, so that it is there when the first one comes.</summary>
    public async Task Prepare()
    {
        string[] paths = ["/SettingService/GetLatestVersion4", "/DesignService/ListAllStaticDesigns",
            "/DesignService/ListAllDynamicDesigns"];
        foreach (string path in paths)
            await dispatcher.Handle(new(path, QueryCollection.Empty, ""), options.Clock).ConfigureAwait(false);
        await Do(static world => People.All(world).Count()).ConfigureAwait(false);
    }

    /// <summary>Another address of the same server, where the time is that of the given clock.</summary>
    public string AddressAt(TimeProvider clock)
    {
        string name = $"/~{Interlocked.Increment(ref addresses)}";
        clocks[name] = clock;
        return Address + name;
    }

    /// <summary>Reads and changes the world as an answer would.</summary>
    public Task<T> Do<T>(Func<World, T> action, TimeProvider? clock = null) => dispatcher.Do(clock ?? options.Clock, action);

    /// <summary>Who has played here, guests too, also those whose device another captain has now. The last one comes first.</summary>
    public Task<OvUser[]> FindPlayers() => Do(static world => world.All<OvUser>()
        .Where(static user => user.Name.Length > 0 && user.UserType != UserType.UserTypeAlliance)
        .OrderByDescending(static user => user.LastHeartBeatDate).Select(static user => user.Copy()).ToArray());

    /// <summary>Who else is playing here now. Whoever hasn't chosen a name yet has an empty one.</summary>
    public Task<string[]> FindOthers(int playerId) => Do(world => world.Hub.Players.Where(player => player != playerId)
        .Select(player => world.Find<OvUser>(player)?.Name).OfType<string>().Order().ToArray());

    /// <summary>Somebody has played here with that device.</summary>
    public Task<bool> Knows(string deviceKey) => Do(world => world.Find<Device>(World.IdOf(deviceKey)) != null);

    /// <summary>Lets a new device sign in as that player. If they are careful, it has to ask for their password.</summary>
    public Task<bool> Admit(int playerId, string deviceKey) => Do(world =>
    {
        world.Player(playerId).Save(new Device { DeviceId = World.IdOf(deviceKey), RefreshId = World.IdOf($"{Guid.NewGuid()}") });
        return true;
    });

    /// <summary>
    /// There is no post here, so a letter goes to the running game of whoever has that address. False when that is the player of the
    /// given device, or nobody who would see it: a captain who was left on this device may have no other one.
    /// </summary>
    public Task<bool> Deliver(string address, string text, string deviceKey) => Do(world =>
    {
        if (world.Find<OneTimeCode>(World.IdOf(address)) is { IsRead: true }) return true;
        Player? reader = world.Find<Credential>(Credential.IdOf(address)) is { } credential
            ? world.OwnerOf(credential) : ChannelAccount.HolderOf(world, address);
        if (reader == null || !world.Hub.Players.Contains(reader.Id)
            || reader.All<Device>().Exists(device => device.DeviceId == World.IdOf(deviceKey))) return false;
        reader.PushUpdate(new Letter { Address = address, Text = text });
        return true;
    });

    public async ValueTask DisposeAsync()
    {
        await closing.CancelAsync().ConfigureAwait(false);
        // Clients that still listen don't keep the game from closing.
        using CancellationTokenSource patience = new(TimeSpan.FromSeconds(1));
        await web.StopAsync(patience.Token).ConfigureAwait(false);
        web.Dispose();
        await dispatcher.DisposeAsync().ConfigureAwait(false);
        Store.Dispose();
    }

    HttpContext IHttpApplication<HttpContext>.CreateContext(IFeatureCollection features) => new DefaultHttpContext(features);

    void IHttpApplication<HttpContext>.DisposeContext(HttpContext context, Exception? exception)
    {
        // Clients may leave at any time; whatever else gets here is a fault of the server.
        if (exception is not (null or OperationCanceledException or IOException)) options.OnError(exception.ToString());
    }

    Task IHttpApplication<HttpContext>.ProcessRequestAsync(HttpContext context)
    {
        if (!IsFromWebPage(context.Request) || IsFromLetter(context.Request)) return sockets.Invoke(context);
        context.Response.StatusCode = StatusCodes.Status403Forbidden;
        return Task.CompletedTask;
    }

    /// <summary>
    /// Any page that the player has open could play for them. Only browsers tell
    /// where a request comes from; the name is for those that were misled about ours.
    /// </summary>
    private static bool IsFromWebPage(HttpRequest request) =>
        request.Headers.ContainsKey("Origin") || request.Headers.ContainsKey("Sec-Fetch-Site")
        || !IsThisComputer(request.Host.Host);

    private static bool IsThisComputer(string host) =>
        host == "localhost" || IPAddress.TryParse(host.Trim('[', ']'), out IPAddress? address) && IPAddress.IsLoopback(address);

    /// <summary>The player has opened the address of a letter themselves. Browsers say so, and no page can make them say it.</summary>
    private static bool IsFromLetter(HttpRequest request) =>
        request.Headers["Sec-Fetch-Site"] == "none" && !request.Headers.ContainsKey("Origin")
        && request.Path.ToString().EndsWith(AccountAnswers.DeletionPage, StringComparison.Ordinal);

    private async Task Answer(HttpContext context)
    {
        // In its escaped form, since the log may show it.
        (string path, TimeProvider clock) = Locate(context.Request.Path.ToString());
        if (context.WebSockets.IsWebSocketRequest) await ServeSocket(context, path, clock);
        else if (await dispatcher.FindFile(path) is { } file) await SendFile(context, path, file);
        else if (path.StartsWith(CreatorProgram.Members, StringComparison.Ordinal)) await ShowCreator(context, path, clock);
        else await ServeRequest(context, path, clock);
    }

    /// <summary>Takes off what <see cref="AddressAt"/> has put before a path, which tells the time there.</summary>
    private (string Path, TimeProvider Clock) Locate(string path) =>
        path.StartsWith("/~", StringComparison.Ordinal) && path.IndexOf('/', 1) is > 0 and int end
            && clocks.TryGetValue(path[..end], out TimeProvider? own) ? (path[end..], own) : (path, options.Clock);

    private async Task SendFile(HttpContext context, string path, string file)
    {
        options.OnRequest(path);
        if (file.Length > 0) await context.Response.SendFileAsync(file, context.RequestAborted);
        else context.Response.StatusCode = StatusCodes.Status404NotFound;
    }

    private async Task ShowCreator(HttpContext context, string path, TimeProvider clock)
    {
        string code = Uri.UnescapeDataString(path[CreatorProgram.Members.Length..]);
        string key = context.Request.Headers["x-shared-secret"].ToString();
        (HttpStatusCode status, string page) = await dispatcher.Do(clock, world => CreatorProgram.Show(world, code, key));
        context.Response.StatusCode = (int)status;
        await Write(context, page);
    }

    private async Task ServeRequest(HttpContext context, string path, TimeProvider clock)
    {
        using StreamReader body = new(context.Request.Body);
        Request request = new(path, context.Request.Query, await body.ReadToEndAsync(context.RequestAborted),
            context.Request.Headers.AcceptLanguage.ToString()) { Number = context.Request.Headers[RequestNumber.Header].ToString() };
        string? text = options.OnAnswer(path, await dispatcher.Handle(request, clock));
        if (text == null)
        {
            context.Abort();
            return;
        }
        // An answer always says something.
        if (text.Length == 0) context.Response.StatusCode = StatusCodes.Status500InternalServerError;
        await Write(context, text);
    }

    private static async Task Write(HttpContext context, string text)
    {
        byte[] reply = Encoding.UTF8.GetBytes(text);
        string type = text.StartsWith("<!DOCTYPE html>", StringComparison.Ordinal) ? "html" : text.StartsWith('<') ? "xml" : "plain";
        context.Response.ContentType = $"text/{type}; charset=utf-8";
        context.Response.ContentLength = reply.Length;
        await context.Response.Body.WriteAsync(reply);
    }

    /// <summary>
    /// Clients listen on one socket; on all others each message is a
    /// request to the socket's path, and its reply the next message.
    /// </summary>
    private async Task ServeSocket(HttpContext context, string path, TimeProvider clock)
    {
        string token = context.Request.Query["accessToken"].ToString();
        bool isListener = path == "/realtime";
        int playerId = isListener ? 0 : await dispatcher.PlayerBehind(token, clock);
        if (!isListener && playerId == 0)
        {
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return;
        }
        using CancellationTokenSource end = CancellationTokenSource.CreateLinkedTokenSource(context.RequestAborted, closing.Token);
        using WebSocket socket = await context.WebSockets.AcceptWebSocketAsync();
        try
        {
            if (isListener) await dispatcher.Hub.Talk(socket, end.Token);
            else if (path == Hub.NoticeSocket)
                await dispatcher.Hub.Talk(socket, playerId, async message =>
                {
                    // Whoever has signed in anew since comes back with a token that counts.
                    if (await dispatcher.PlayerBehind(token, clock) == 0) await end.CancelAsync();
                    return await Reply(message, context.Request.Query);
                }, end.Token);
            else
                // A heart goes on beating while its player signs in anew, so each message says whose it is.
                await foreach (string message in socket.Objects(end.Token))
                    await socket.Write(await Reply(message, QueryCollection.Empty), end.Token);
        }
        catch (WebSocketException)
        {
            // The client left without a word.
        }

        Task<string> Reply(string message, IQueryCollection query) =>
            dispatcher.Handle(new(path, query, message, context.Request.Headers.AcceptLanguage.ToString()), clock);
    }
}
