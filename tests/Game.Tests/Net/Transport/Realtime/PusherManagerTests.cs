using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;

namespace Orvane.Game.Tests.Net.Transport.Realtime;

public sealed class PusherManagerTests : IDisposable
{
    private const int Fleet = 7;

    private readonly Player player = Player.AtHome(), other = Player.AtHome();
    private readonly Bench game;
    private readonly List<string> heard = [];

    public PusherManagerTests()
    {
        game = player.Play();
        Do(pusher =>
        {
            // Whoever else plays on the tests' server may talk to all, and changes are told without words.
            pusher.eventReceivedDelegate += message =>
            {
                if (message.pusherMessage is { UserId: 0, MessageString: not "" } told) heard.Add(told.MessageString);
            };
            pusher.SetupPusher();
        });
        foreach (string channel in (string[])[Own, "public-en", "system"]) AwaitJoined(channel);
    }

    private string Own => $"private-user-{player.Id}";

    public void Dispose() => game.Game.Close();

    [Fact]
    public void A_player_hears_what_is_for_them_and_for_all()
    {
        other.Tell(null, "for somebody else");
        player.Tell(null, "for me");
        player.Tell("public-en", "for all \"here\"\n");
        player.Tell("market", "for traders");
        player.Tell("system", "the end");
        game.Await(() => heard.Contains("the end"));
        Assert.Equal(["for me", "for all \"here\"\n", "the end"], heard);
    }

    [Fact]
    public void A_channel_that_is_joined_again_is_heard_once()
    {
        for (int i = 0; i < 2; i++)
        {
            Do(pusher =>
            {
                pusher.SubscribeToChannel(PusherChannelType.Battle, channelArgument: "7");
                pusher.SubscribeToChannel(PusherChannelType.Battle, channelArgument: "7");
            });
            AwaitJoined("battle-7");
            player.Tell("battle-7", $"round {i}");
            game.Await(() => heard.Contains($"round {i}"));
            Do(pusher => pusher.UnsubscribeFromChannel(PusherChannelType.Battle));
        }
        player.Tell("battle-7", "unheard");
        player.Tell(null, "the end");
        game.Await(() => heard.Contains("the end"));
        Assert.Equal(["round 0", "round 1", "the end"], heard);
    }

    [Fact]
    public void Nobody_hears_what_is_for_another_player_or_another_fleet()
    {
        JoinFleet();
        foreach (string channel in new[] { $"private-user-{other.Id}", $"alliance-{Fleet + 1}", $"alliance-{Fleet}" })
            Do(pusher => pusher.SubscribeToChannel(channel));
        AwaitJoined($"alliance-{Fleet}");
        other.Tell(null, "secret");
        other.Tell($"alliance-{Fleet + 1}", "another fleet's");
        other.Tell($"alliance-{Fleet}", "for the fleet");
        player.Tell(null, "the end");
        game.Await(() => heard.Contains("the end"));
        Assert.Equal(["for the fleet", "the end"], heard);
    }

    /// <summary>They may have had the last password.</summary>
    [Fact]
    public void Whoever_was_there_before_the_last_sign_in_reads_of_it_and_hears_nothing_more_that_is_private()
    {
        JoinFleet();
        Do(pusher => pusher.SubscribeToChannel($"alliance-{Fleet}"));
        AwaitJoined($"alliance-{Fleet}");
        game.Do(static () => UserManager.Instance.DownloadUserLogin(null));
        game.Settle();
        player.Tell(null, "a code");
        player.Tell($"alliance-{Fleet}", "for the fleet");
        player.Tell("system", "the end");
        game.Await(() => heard.Contains("the end"));
        Assert.Equal(["You are playing on another device.", "the end"], heard);
    }

    [Fact]
    public void A_connection_that_is_made_anew_joins_the_same_channels()
    {
        Do(pusher =>
        {
            pusher.ResetPusher();
            Assert.False(pusher.IsPusherInitialized);
            pusher.SetupPusher();
        });
        AwaitJoined(Own);
        player.Tell(null, "back");
        game.Await(() => heard.Count > 0);
        Assert.Equal(["back"], heard);
    }

    [Fact]
    public void A_channel_whose_permission_got_lost_is_asked_for_again()
    {
        using RestartingServer server = new();
        int lost = 0;
        server.Loses = path => path.EndsWith("/PusherAuth", StringComparison.Ordinal) && Interlocked.Increment(ref lost) == 1;
        Player deaf = Player.AtHome(server: server);
        Bench theirs = deaf.Play();
        theirs.Do(static () => PusherManager.Instance.SetupPusher());
        theirs.Await(() => theirs.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{deaf.Id}")));
        theirs.Game.Close();
    }

    private void JoinFleet() => player.Change<OvUser>(static user =>
    {
        user.AllianceId = Fleet;
        user.AllianceMembership = AllianceMembership.Ensign;
    });

    private void AwaitJoined(string channel) => game.Await(() =>
    {
        bool isJoined = false;
        Do(pusher => isJoined = pusher.IsSubscribed(channel));
        return isJoined;
    });

    private void Do(Action<PusherManager> action) => game.Do(() => action(PusherManager.Instance));
}
