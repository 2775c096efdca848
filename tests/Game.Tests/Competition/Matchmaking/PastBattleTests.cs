using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Service;
using Orvane.Game.Competition.Matchmaking;
using Orvane.Game.Competition.Matchmaking.Inspection;
using Orvane.Game.Home.Scene;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Tests.Competition.Matchmaking;

/// <summary>What captains do about the battles in their log.</summary>
public sealed class PastBattleTests : IDisposable
{
    private readonly RestartingServer server = new(judge: new BattleJudge());
    private readonly Player player;
    private readonly Bench game;

    public PastBattleTests()
    {
        player = Player.AtHome(2, server);
        // Somebody wins against them while they are away.
        for (player.ComeBack(); player.Get<OvUser>().PVPDefenceLosses == 0; player.ComeBack()) player.Clock.Move(TimeSpan.FromDays(1));
        game = player.Start();
        game.RunUntilShown("RewardsAlertPanel(Clone)");
        game.PutGiftAside();
    }

    public void Dispose() => server.Dispose();

    [Fact]
    public void An_attack_is_watched_and_left_and_nothing_has_changed()
    {
        OvUser before = player.Get<OvUser>();
        Open(static lost => new() { replayId = lost.BattleId });
        Wait(() => game.IsShown("matchmakingStartBattleButton"));
        game.Click("matchmakingStartBattleButton");
        Wait(() => game.Stage.Find<BattleSceneController>() is { allowInput: true });
        game.Do(static () => Assert.True(BattleManager.Instance.currentBattle is { isReplay: true }));
        game.Click("escapeButton");
        Wait(() => game.Stage.Find<MainSceneController>() is { gameReady: true });
        OvUser after = player.Get<OvUser>();
        Assert.Equal((before.Trophy, before.Credits, before.TotalBattleSearches),
            (after.Trophy, after.Credits, after.TotalBattleSearches));
    }

    /// <summary>Who steers a starbase sends its battles in their own name.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_friend_watches_from_the_side_of_whoever_has_sent_the_battle(bool isSentByAttacker)
    {
        Player friend = Player.AtHome(2, server);
        friend.Ask("/UserService/AddFriend2", ("friendUserId", player.Id));
        player.Ask("/UserService/AcceptFriendRequest", ("friendUserId", friend.Id));
        OvBattle lost = game.Ask(Lost);
        Bench theirs = friend.Start();
        theirs.Do(() => InspectSceneController.Enter(new BattlePlan
            { replayId = lost.BattleId, replayViewerUserId = isSentByAttacker ? lost.AttackingUserId : friend.Id }));
        theirs.RunUntilShown("matchmakingStartBattleButton");
        theirs.Run(0.6f);
        theirs.Click("matchmakingStartBattleButton");
        theirs.RunUntil(() => theirs.Stage.Find<BattleSceneController>() is { allowInput: true });
        theirs.Do(() =>
        {
            BattleSceneUIManager display = theirs.Stage.Find<BattleSceneUIManager>()!;
            Assert.Equal((isSentByAttacker ? lost.AttackingShipId : lost.DefendingShipId, true),
                (display.uiShipEntity.OvShip!.ShipId, display.ShowsControls));
        });
    }

    [Fact]
    public void Whoever_leaves_their_attacker_during_a_scan_that_fails_pays_nothing_for_it()
    {
        player.Save(new OvResearch { ResearchDesignId = Scanning.Research, ResearchState = ResearchState.Completed });
        int attacker = game.Ask(Lost).AttackingUserId, held = game.Ask(static () => My.User.Credits);
        game.Do(() => MatchmakingController.Inspect(attacker));
        Wait(() => game.IsShown("scanButton"));
        bool isOnItsWay = true;
        server.Refuses = static path => path == "/ShipService/ScanShip4";
        server.Holds = path => server.Refuses(path) ? () => Volatile.Read(ref isOnItsWay) : null;
        game.WaitsForAnswers = false;
        game.Click("scanButton");
        game.Click("backButton");
        game.RunUntilHome();
        Volatile.Write(ref isOnItsWay, false);
        game.WaitsForAnswers = true;
        game.Settle();
        Assert.Equal((held, held), (game.Ask(static () => My.User.Credits), player.Get<OvUser>().Credits));
    }

    [Fact]
    public void Whoever_attacked_is_the_one_who_is_fought_in_revenge()
    {
        OvBattle lost = Open(static lost => new() { RevengeOvBattle = lost });
        Wait(() => game.IsShown("matchmakingStartBattleButton"));
        Assert.False(game.IsShown("matchmakingKeepLookingButton"));
        OvBattle offer = player.All<OvBattle>().Single();
        Assert.Equal((lost.AttackingUserId, BattleType.PVPRevenge), (offer.DefendingUserId, offer.BattleType));
        game.Click("matchmakingStartBattleButton");
        Wait(() => game.Stage.Find<BattleSceneController>() is { allowInput: true });
        Assert.DoesNotContain(game.Log, static line => line.Level > LogLevel.Info);
    }

    [Fact]
    public void A_new_captain_s_log_is_empty()
    {
        Player newcomer = Player.AtHome(1, server);
        newcomer.Start().Do(static () => Assert.Empty(BattleManager.Instance.pvpBattles));
    }

    private static OvBattle Lost() => BattleManager.Instance.pvpBattles.First(static battle => battle.CanBeRevenged);

    private OvBattle Open(Func<OvBattle, BattlePlan> choose)
    {
        OvBattle lost = game.Ask(Lost);
        game.Do(() => InspectSceneController.Enter(choose(lost)));
        return lost;
    }

    private void Wait(Func<bool> happened)
    {
        game.RunUntil(happened);
        game.Run(0.6f);
    }
}
