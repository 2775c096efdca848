/*
 * Checks a request from sending to the asking screen's callback: errors, retries, timeouts,
 * stopping, and what the address contains. Some tests use the test server; others start a local
 * TcpListener and point the game at it with TalkTo, to control how the server misbehaves. Asker
 * stands for a screen, and its outcomes are collected in heard as error messages, with null for
 * success. Settle or Run lets the game finish or advance before the results are compared.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;
using Orvane.Game.Adventure;

namespace Orvane.Game.Tests.Engine.Requests;

public sealed class RequestTests
{
    private readonly Player player = Player.AtHome();
    private readonly Bench game;
    private readonly List<string?> heard = [];

    public RequestTests()
    {
        game = player.Play();
        game.ReadsAll = false;
    }

    /// <summary>
    /// Failures carry the prefix "(Asker:Ask)", made of the asking class and method, except for the
    /// path that does not exist on the server. A success is heard as null.
    /// </summary>
    [Theory]
    [InlineData(TestServer.Nowhere, "This can't be done here.")]
    [InlineData("/StatsService/CrashTest", "(Asker:Ask) An error has occurred.")]
    [InlineData("/StatsService/MalformedAchievementDesignTest", "(Asker:Ask) An error has occurred during XML parsing.")]
    [InlineData("/SettingService/GetLatestVersion4", null)]
    public void The_asking_screen_hears_once_how_it_ended(string path, string? error)
    {
        Ask(Request.Get(path));
        game.Settle();
        Assert.Equal([error], heard);
    }

    [Fact]
    public void A_list_of_what_the_player_has_is_the_games_before_the_asking_screen_hears()
    {
        player.Save(new Situation { SituationDesignId = 1, UserId = player.Id, RemainingCount = 3 });
        int known = 0;
        // The count is read inside the done callback, so it is 3 only if reply.Keep was applied
        // before the screen was told.
        game.Do(() => Asker.Instance.Ask(Request.Get("/SituationService/ListSituations").Authorized(),
            _ => known = SituationManager.Instance.Situations.Single().RemainingCount, static reply => reply.Keep()));
        game.Settle();
        Assert.Equal(3, known);
    }

    [Fact]
    public void A_server_that_hangs_up_is_asked_as_often_as_told()
    {
        using TcpListener listener = new(IPAddress.Loopback, 0);
        // Port 0 lets the system pick a free port, which is known once the listener has started.
        listener.Start();
        TalkTo(listener);
        int calls = 0;
        // Accepts a connection and disposes it at once, so the caller is cut off without a reply.
        _ = Task.Run(async () =>
        {
            while (true)
            {
                using TcpClient caller = await listener.AcceptTcpClientAsync();
                calls++;
            }
        });
        Dictionary<string, string> form = new() { ["text"] = "hello" };
        game.Do(() => Asker.Instance.StartRoutine(
            Asker.Instance.ServerRequestRoutine(form, "Hello", "/", failed => heard.Add(failed.error), retryLimit: 2)));
        game.Settle();
        Assert.Equal(["Connection Failure."], heard);
        // One first try and two retries make three calls, yet the failure is reported a single
        // time.
        Assert.Equal(3, calls);
    }

    [Fact]
    public void A_silent_server_has_a_minute()
    {
        using TcpListener silent = new(IPAddress.Loopback, 0);
        // Nothing accepts here: the system completes the connection, but no reply ever comes.
        silent.Start();
        TalkTo(silent);
        game.WaitsForAnswers = false;
        // The two requests are equal and marked Once, so the second does not go out beside the
        // first. That leaves one busy sign and one message for two calls.
        Ask(Request.Get("/").Once());
        Ask(Request.Get("/").Once());
        game.Run(59);
        Assert.Equal((0, 1), (heard.Count, BusySigns));
        game.Run(2);
        Assert.Equal(["(Asker:Ask) Connection has timed out."], heard);
        Assert.Equal(0, BusySigns);
    }

    [Fact]
    public void A_stopped_request_leaves_nothing_behind()
    {
        Ask(Request.Get("/SettingService/GetLatestVersion4").Once())!.Stop();
        game.Run(0.1f);
        Assert.Equal((0, 0), (heard.Count, BusySigns));
        Assert.True(game.Game.UnderWay.IsEmpty);
        // The same request must go through again. If the stopped one still counted as under way,
        // Once would hold this one back.
        Ask(Request.Get("/SettingService/GetLatestVersion4").Once());
        game.Settle();
        Assert.Single(heard);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task What_is_posted_to_a_regional_service_keeps_the_token_out_of_the_address(bool isTwofold)
    {
        using TcpListener listener = new(IPAddress.Loopback, 0);
        listener.Start();
        TalkTo(listener);
        Request post = game.Ask(static () => Request.JsonPost("/php/activity/ThemeShop-Buy.php").With("argument", 3).Signed().Passing());
        Ask(isTwofold ? post.Twofold() : post);
        string asked = "";
        using (TcpClient caller = await listener.AcceptTcpClientAsync())
        {
            // A request may arrive in pieces, so reading goes on until the blank line after the
            // headers and the start of the body are there.
            byte[] buffer = new byte[4096];
            while (!asked.Contains("\r\n\r\nargument=3&clientDateTime="))
                asked += Encoding.UTF8.GetString(buffer, 0, await caller.GetStream().ReadAsync(buffer));
        }
        // The first line holds the address. The token may appear there for a Twofold request, but
        // not for a plain post.
        Assert.Equal(isTwofold, asked.Split('\n')[0].Contains("accessToken="));
        game.Settle();
    }

    private int BusySigns => game.Ask(() => AlertController.numberOfServerLoadQueued);

    /// <summary>
    /// Call this after the listener has started; before that its endpoint does not have the real
    /// port.
    /// </summary>
    private void TalkTo(TcpListener listener) => game.Do(() => Configuration.Begin(Deployment.At($"http://{listener.LocalEndpoint}")));

    private Routine? Ask(Request request) => game.Ask(() => Asker.Instance.Ask(request, ended => heard.Add(ended.Error?.Message)));

    /// <summary>
    /// Makes Send callable from the tests. Its class and method names are part of the expected
    /// messages, so renaming either changes them.
    /// </summary>
    private sealed class Asker : SingletonManager<Asker>
    {
        public Routine? Ask(Request request, Action<Outcome> done, Action<Reply>? apply = null) => Send(request, done, apply);
    }
}
