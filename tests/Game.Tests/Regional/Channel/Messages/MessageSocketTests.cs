using Orvane.Game.Galaxy;
using Orvane.Game.Regional.Channel.Messages;
using Orvane.Game.Regional.Channel.Notices;

namespace Orvane.Game.Tests.Regional.Channel.Messages;

public sealed class MessageSocketTests : IDisposable
{
    private const string Banner = "ChinaBroadcastMainPanel(Clone)";
    private const int Una = 1, Pim = 2;

    private readonly RestartingServer server = new(isRegional: true);
    private readonly Player player;
    private readonly Bench game;
    private readonly List<S2C_HeartBeat_Ack?> answers = [];

    public MessageSocketTests()
    {
        player = Player.AtHome(server: server);
        game = player.PlayAboard();
        game.Do(static () => ChinaWebSocketManager.Instance.Connect());
    }

    public void Dispose()
    {
        game.Game.Close();
        server.Dispose();
    }

    [Fact]
    public void Each_question_gets_its_own_answer()
    {
        game.WaitsForAnswers = false;
        Call(new C2S_HeartBeat_Req(), new BaseMessage(), new C2S_HeartBeat_Req());
        game.Await(() => answers.Count == 2);
        Assert.All(answers, static answer => Assert.True(answer?.AckId > 0));
        // Nobody answers the other one.
        game.Run(6);
        Assert.Null(answers[2]);
    }

    [Fact]
    public async Task News_of_the_league_scroll_by_one_after_the_other_where_there_is_a_place()
    {
        const int Blocked = 7;
        OvUser reader = player.Get<OvUser>();
        reader.LanguageKey = "de";
        player.Save(reader);
        player.Save(new OvFriend { FriendUserId = Blocked, FriendType = FriendType.Ignore });
        Ask(new C2S_HeartBeat_Req());
        await server.Running.Do(static world =>
        {
            world.Announce(Blocked, "{0} holds arena {1} now.", "Ned", 2);
            world.Announce(Una, "{0} holds arena {1} now.", "Una", 1);
            world.Announce(Pim, "Pim has taken it back.");
            return 0;
        });
        game.Show("MainScene");
        game.Await(() => game.IsShown(Banner));
        game.Run(0.5f);
        Assert.Equal("Arena 1 gehört jetzt Una.", game.TextOf($"{Banner}/line"));
        game.Run(8);
        Assert.Equal("Pim has taken it back.", game.TextOf($"{Banner}/line"));
        game.Run(8);
        Assert.False(game.IsShown(Banner));
    }

    [Fact]
    public void News_are_read_on_the_map_too()
    {
        game.Show("MainScene");
        game.Do(GalaxyTransitionController.GoToGalaxyScene);
        game.Run(2);
        Assert.True(game.Ask(static () => GalaxyTransitionController.Instance!.IsGalaxyMapVisible));
        game.Do(static () => ChinaBroadcastManager.Instance.AddMessage(new() { Notice = "Pim has taken it back." }));
        game.Run(0.5f);
        Assert.True(game.IsShown(Banner));
    }

    [Fact]
    public async Task News_are_read_at_the_helm_of_the_starbase_too()
    {
        Player member = Player.AtHome(5, server);
        member.JoinStarbase();
        Bench helm = member.TakeHelm(member.Start(), AllianceMembership.Major);
        helm.Settle(1);
        await server.Running.Do(static world =>
        {
            world.Announce(Pim, "Pim has taken it back.");
            return 0;
        });
        helm.Await(() => helm.IsShown(Banner));
    }

    [Fact]
    public void News_after_some_that_were_cut_short_come_in_from_the_edge()
    {
        game.Show("MainScene");
        game.Do(static () =>
        {
            for (int i = 0; i < 2; i++) ChinaBroadcastManager.Instance.AddMessage(new() { Notice = "Pim has taken it back." });
        });
        game.Run(1);
        game.Do(static () =>
        {
            ChinaBroadcastManager.Instance.CloseMessage();
            ChinaBroadcastManager.Instance.ShowMessage();
        });
        game.Run(0.2f);
        Box line = game.Named($"{Banner}/line").Box;
        Assert.Equal((game.Named(Banner).Box.Size.X + line.Size.X) / 2, line.Offset.X);
    }

    [Fact]
    public void A_lost_connection_comes_back()
    {
        Ask(new C2S_HeartBeat_Req());
        server.Restart();
        Ask(new C2S_HeartBeat_Req());
        Assert.Null(answers[1]);
        game.Run(61);
        Ask(new C2S_HeartBeat_Req());
        Assert.NotNull(answers[2]);
    }

    [Fact]
    public void A_connection_from_an_earlier_sign_in_is_renewed()
    {
        for (int i = 0; i < 2; i++)
        {
            game.Skip(TimeSpan.FromHours(2));
            game.Show("LoadingScene");
            game.RunUntilHome();
        }
        game.Run(61);
        Ask(new C2S_HeartBeat_Req());
        Assert.NotNull(Assert.Single(answers));
    }

    [Fact]
    public void Numbers_of_messages_grow_and_hold_their_player_and_second()
    {
        IdGenerator ids = new();
        DateTimeOffset now = DateTimeOffset.FromUnixTimeSeconds(1_700_000_000);
        long[] made = [.. Enumerable.Range(0, 11).Select(_ => ids.Generate(123456789, now))];
        Assert.Equal((2345678917000000000, 2345678917000000009, 2345678917000000010), (made[0], made[9], made[10]));
        Assert.Equal(0, ids.Generate(0, now));
        Assert.All(new[] { 99_999_999, int.MaxValue }, id => Assert.True(ids.Generate(id, now) > 0));
    }

    private void Ask(params BaseMessage[] questions)
    {
        Call(questions);
        game.Settle();
    }

    private void Call(params BaseMessage[] questions) => game.Do(() =>
    {
        foreach (BaseMessage question in questions) ChinaWebSocketManager.Instance.Call<S2C_HeartBeat_Ack>(question, answers.Add);
    });
}
