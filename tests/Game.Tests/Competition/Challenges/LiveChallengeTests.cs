using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Challenges;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Social.Chat.Battle;
using Orvane.Game.Tests.Home.Scene;

namespace Orvane.Game.Tests.Competition.Challenges;

/// <summary>The live challenge with two games on one server.</summary>
public sealed class LiveChallengeTests : IDisposable
{
    private readonly RestartingServer server = new(judge: new BattleJudge(), playersMeet: true);

    public void Dispose() => server.Dispose();

    [Fact]
    public void Two_captains_who_search_fight_each_other_talk_and_read_each_their_own_result()
    {
        Bench[] games = [.. Meet().Select(static captain => captain.Game)];
        games[0].Named("chatTextField").Get<TextField>()!.Value = "After you.";
        games[0].Click("chatSendButton");
        // It may wait for an answer that is still on its way, and only the sender's own frames send it then.
        games[0].Settle(0.2f);
        games[1].Await(() => games[1].Stage.Find<BattleChatPanel>()!.chatList.Object.GetAllBelow<BattleChatCell>()
            .Any(static cell => cell.messageText.Value == "After you."));

        (string Wins, string Losses, bool HasWon)[] results = [.. games.Select(static game =>
        {
            game.RunUntilShown("challengeResultsWinText");
            game.Settle(1);
            return (game.TextOf("challengeResultsWinText"), game.TextOf("challengeResultsLossesText"),
                game.Stage.Find<VictoryPanel>() != null);
        })];
        Assert.Equal([("0/3", "1/3", false), ("1/3", "0/3", true)], results.Order());
    }

    [Fact]
    public void Both_can_close_their_windows_and_the_next_start_of_either_brings_the_end_for_both()
    {
        (Player Captain, Bench Game)[] captains = Meet();
        Bench next = captains[0].Captain.Start();
        next.RunUntil(() => Score(captains[0].Captain) != default);
        Assert.Equal([(0, 1), (1, 0)], captains.Select(static captain => Score(captain.Captain)).Order());

        static (int Wins, int Losses) Score(Player player) =>
            player.Get<OvUser>() is var user ? (user.ChallengeWins, user.ChallengeLosses) : default;
    }

    /// <summary>The first one, who waits, defends.</summary>
    private (Player Captain, Bench Game)[] Meet()
    {
        (Player Captain, Bench Game)[] captains = [Enter(), Enter()];
        // Both come at the same time.
        DateTime now = captains.Max(static captain => captain.Captain.Now);
        foreach ((Player captain, _) in captains)
        {
            captain.Clock.Move(now - captain.Now);
            captain.Change<OvUser>(user => user.LastHeartBeatDate = now);
        }
        Bench[] games = [.. captains.Select(static captain => captain.Game)];
        games[0].Click("matchButton");
        games[0].Settle(1);
        Assert.True(games[0].IsShown("searchPanel"));
        games[1].Click("matchButton");
        games[1].Settle();
        games[0].Await(() => games[0].IsShown("progressPanel"));
        // Each says that it is ready as soon as it hears the battle's channel.
        foreach (Bench game in games)
        {
            AwaitChannel(game);
            game.Settle(0.2f);
        }
        foreach (Bench game in games)
        {
            game.Await(() => game.Stage.Find<ChallengeLoading>() is not { isReady: false });
            game.RunUntilFight();
            game.Run(1);
        }
        // The fight joins the channel anew, and nobody hears later what was said before.
        foreach (Bench game in games) AwaitChannel(game);
        return captains;

        static void AwaitChannel(Bench game) => game.Await(() => game.Ask(static () =>
            PusherManager.Instance.IsSubscribed($"battle-{BattleManager.Instance.currentBattle!.BattleId}")));
    }

    /// <summary>Somebody who is in the challenge and may begin its next battle.</summary>
    private (Player, Bench) Enter()
    {
        Player player = Player.AtHome(shipLevel: 5, server);
        while (player.See(static own => own.World.Tables.All<ChallengeDesign>()
            .First(design => design.StartDate <= own.Now && own.Now < design.EndDate).ChallengeType) != ChallengeType.AI)
            player.Clock.Move(TimeSpan.FromDays(7));
        Bench game = new HomeVisit(player).Game;
        game.Do(static () => PusherManager.Instance.SetupPusher());
        game.Await(() => game.Ask(() => PusherManager.Instance.IsSubscribed($"private-user-{player.Id}")));
        game.ShowPanel("ChallengeMenuPanel");
        game.PutGiftAside();
        game.Run(1);
        game.Click("joinButton");
        game.Settle(0.5f);
        return (player, game);
    }
}
