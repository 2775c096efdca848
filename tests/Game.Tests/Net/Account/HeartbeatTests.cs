using System.Net.WebSockets;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport;
using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Tests.Net.Account;

[TakesLong]
public sealed class HeartbeatTests
{
    private readonly Player player = Player.AtHome();
    private readonly Bench game;

    public HeartbeatTests()
    {
        game = player.PlayAboard();
        game.LoadScene("MainScene");
        game.Do(() => HeartbeatManager.Instance.InitializeHeartbeat(false));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_server_hears_every_minute_that_the_player_is_there(bool offersSocket)
    {
        if (!offersSocket) BeatWithRequests();
        game.Run(1);
        DateTime first = player.Get<OvUser>().LastHeartBeatDate;
        game.Run(58);
        Assert.Equal(first, player.Get<OvUser>().LastHeartBeatDate);
        game.Run(3);
        Assert.Equal(first.AddMinutes(1), player.Get<OvUser>().LastHeartBeatDate, TimeSpan.FromSeconds(1));
        game.Do(() =>
            Assert.Equal(("2", offersSocket),
                (HeartbeatManager.Instance.heartBeat?.number, HeartbeatManager.Instance.webSocket?.State == WebSocketState.Open)));
    }

    [Fact]
    public void Somebody_who_looks_at_another_window_for_ten_minutes_comes_back_to_the_same_game()
    {
        game.Run(1);
        SceneObject home = game.Stage.Scenes.Active;
        game.Stage.SetFocus(false);
        Wait(minutes: 10);
        // Frames of a second, and an answer that takes some of them.
        Assert.Equal(player.Now, player.Get<OvUser>().LastHeartBeatDate, TimeSpan.FromSeconds(70));
        game.Stage.SetFocus(true);
        game.Run(2);
        Assert.Same(home, game.Stage.Scenes.Active);
    }

    [Fact]
    public void The_heart_beats_for_whoever_signed_in_last()
    {
        game.Run(1);
        Player next = Player.AtHome();
        game.Do(() => UserManager.Instance.userLogin.accessToken = next.Token);
        game.Run(61);
        Assert.Equal(player.Now, next.Get<OvUser>().LastHeartBeatDate, TimeSpan.FromSeconds(5));
    }

    [Fact]
    public void The_sign_of_a_lost_connection_stays_away_while_the_server_answers()
    {
        HeartbeatServerLoadIcon sign = game.Stage.Create("sign", game.Stage.Create("canvas").Add<Canvas>().Object)
            .Add<Image>().Object.Add<HeartbeatServerLoadIcon>();
        Wait(minutes: 3);
        Assert.False(sign.connectionProblems);
        game.Do(() => HeartbeatManager.Instance.StopHeartbeatCheck());
        game.Skip(TimeSpan.FromMinutes(2));
        Assert.True(sign.connectionProblems);
    }

    [Theory]
    [InlineData("en", "Please sign in again.")]
    [InlineData("de", "Bitte melde dich noch einmal an.")]
    public void Whoever_signs_in_elsewhere_is_told_here_and_not_thrown_out_again(string language, string message)
    {
        game.Do(() =>
        {
            game.Stage.Platform.Prefs.Set("LastServerLanguage", language);
            HeartbeatManager.Instance.ReinitializeHeartbeat();
        });
        game.Run(1);
        player.SignInElsewhere();
        game.Run(61);
        Assert.Equal((message, ""), Panel);
        game.Skip(TimeSpan.FromMinutes(10));
        game.Run(5);
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        Assert.Null(player.Ask("/UserService/HeartBeat4").Refusal());
    }

    [Fact]
    public void Whoever_is_cut_off_reads_so_soon_after_the_first_lost_beat()
    {
        BeatWithRequests();
        game.Run(1);
        game.Do(() => FeatureManager.ApiUrl = "http://127.0.0.1:1");
        // A short silence is none of the player's business.
        game.Run(9);
        Assert.False(game.IsShown("DisconnectionPanel(Clone)/panel"));
        game.Run(51 + 3 * 5 + 4);
        Assert.StartsWith("The server doesn't answer.", Panel.Message);
    }

    [Fact]
    public void Whoever_plays_elsewhere_now_reads_so_also_when_the_server_is_away()
    {
        game.Do(static () =>
        {
            HeartbeatManager.Instance.Rest();
            AlertController.ShowDisconnectPanel("", "Elsewhere");
            HeartbeatManager.Instance.TellOfSilence();
        });
        Assert.Equal("Elsewhere", Panel.Message);
    }

    [Fact]
    public void An_idle_player_reads_within_a_minute_that_the_server_is_gone_and_goes_on_when_it_is_back()
    {
        using RestartingServer server = new();
        Player idle = Player.AtHome(server: server);
        Bench bench = idle.PlayAboard();
        bench.LoadScene("MainScene");
        bench.Do(() =>
        {
            HeartbeatManager.Instance.InitializeHeartbeat(false);
            PusherManager.Instance.SetupPusher();
        });
        AwaitLine(PusherConnectionState.Connected);
        bench.Run(5);
        // Longer than the sign of a lost connection waits for a beat.
        for (int second = 0; second < 3 * HeartbeatManager.HEARTBEAT_INTERVAL; second++) bench.Skip(TimeSpan.FromSeconds(1));
        SceneObject home = bench.Stage.Scenes.Active;
        server.Stop();
        AwaitLine(PusherConnectionState.WaitingToReconnect);
        HeartbeatServerLoadIcon sign = bench.Stage.Find<HeartbeatServerLoadIcon>()!;
        for (int second = 0; second < HeartbeatManager.HEARTBEAT_INTERVAL; second++)
        {
            // The line for notices tries again and again, too.
            bench.Do(static () => HeartbeatManager.Instance.BeatSoon());
            bench.Run(1);
            Assert.False(sign.connectionProblems);
        }
        Assert.True(bench.IsShown("DisconnectionPanel(Clone)/panel"));
        // What the sign does after another minute.
        bench.Do(static () => HeartbeatManager.Instance.ReinitializeHeartbeat());
        server.Restart();
        bench.Run(10);
        Assert.False(bench.IsShown("DisconnectionPanel(Clone)/panel"));
        Assert.Same(home, bench.Stage.Scenes.Active);
        Assert.Equal(GameDate.Stored(idle.Now), idle.Get<OvUser>().LastHeartBeatDate, TimeSpan.FromSeconds(10));

        void AwaitLine(PusherConnectionState state) => bench.Await(() => bench.Ask(() => PusherManager.Instance.ConnectionState == state));
    }

    [Theory]
    [InlineData(false, "Wake up captain!")]
    [InlineData(true, null)]
    public void A_player_who_touches_nothing_for_45_minutes_is_woken(bool presses, string? message)
    {
        game.Run(1);
        for (int minute = 0; minute < 46; minute++)
        {
            game.Skip(TimeSpan.FromMinutes(1));
            if (presses && minute == 20) game.Press(Key.Space);
            game.Settle();
        }
        // The message stands alone: nothing has gone wrong.
        Assert.Equal(message, game.IsShown("DisconnectionPanel(Clone)/panel") ? Panel.Title + Panel.Message : null);
        // Whoever sleeps is away, for those who would raid them, too, and the sign of a lost connection wakes no heart.
        DateTime woken = player.Now;
        Wait(minutes: 4);
        Assert.Equal(presses, player.Get<OvUser>().LastHeartBeatDate > woken);
    }

    [Fact]
    public void A_computer_that_slept_starts_the_game_anew_even_if_it_was_closed_before_the_first_beat()
    {
        game.Do(static () =>
        {
            HeartbeatManager.Instance.StopHeartbeatCheck();
            HeartbeatManager.Instance.InitializeHeartbeat(delay: true);
        });
        game.Run(1);
        SceneObject home = game.Stage.Scenes.Active;
        game.Skip(TimeSpan.FromMinutes(3));
        game.Run(10);
        Assert.NotSame(home, game.Stage.Scenes.Active);
    }

    /// <summary>With a frame a second, as a game gets them that nobody looks at.</summary>
    private void Wait(int minutes)
    {
        for (int second = 0; second < 60 * minutes; second++) game.Skip(TimeSpan.FromSeconds(1));
    }

    /// <summary>As with a server that offers no socket.</summary>
    private void BeatWithRequests() => game.Do(static () =>
    {
        SettingsManager.Instance.settings.Flags &= ~(long)SettingFlags.UseHeartbeatWebsocket;
        HeartbeatManager.Instance.ReinitializeHeartbeat();
    });

    private (string Title, string Message) Panel =>
        (game.TextOf("DisconnectionPanel(Clone)/titleText"), game.TextOf("DisconnectionPanel(Clone)/messageText"));
}
