/*
 * Breaks battles off in different ways, by a closed window, a stopped server or a second device,
 * and checks that they are finished and booked once. The server is shared by the players of a test
 * and can be stopped and restarted; calling Start on the same player stands for opening the game
 * again. What counts is read from the player's stored data rather than from the screen, chiefly
 * the OvBattle and the totals in StateOf. Several tests also ask LetsWindowClose, which may refuse
 * the first time with a question and agree the second.
 */
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Net.Account;
using Orvane.Game.Net.Transport.Realtime;
using Orvane.Game.Tests.Adventure.Fights;
using Orvane.Model.Rules.Requests;
using Recording = Orvane.LocalServer.Recording;
using Rest = Orvane.LocalServer.Rest;

namespace Orvane.Game.Tests.Battle.Scene;

/// <summary>Whatever breaks off a fight, the next start brings it to its end, and it counts once.</summary>
public sealed class BrokenBattleTests : IDisposable
{
    /// <summary>
    /// xUnit creates the class anew for each test, so each has a server of its own, which Dispose
    /// ends.
    /// </summary>
    private readonly RestartingServer server = new(judge: new BattleJudge());

    public void Dispose() => server.Dispose();

    [Fact]
    public async Task Whoever_closes_the_window_reads_who_else_plays_on_their_server()
    {
        Player host = Player.AtHome(server: server), guest = Player.AtHome(server: server);
        // With an empty name the guest is told of as "somebody new".
        guest.Change<OvUser>(static user => user.Name = "");
        Bench[] games = [host.PlayAboard(), guest.PlayAboard()];
        Assert.True(games[0].Ask(AlertController.LetsWindowClose));
        foreach ((Player player, Bench game) in new[] { host, guest }.Zip(games))
        {
            game.Do(static () => PusherManager.Instance.SetupPusher());
            // Both have to be subscribed before the server is asked who else is there, or the
            // guest might not be found yet.
            game.Await(() => game.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(player.Id))));
        }
        string[] others = await server.Running.FindOthers(host.Id);
        games[0].Do(() => Configuration.Deployment = Configuration.Deployment with { Guests = _ => others });
        // The first attempt is answered with the warning, the second is taken as consent.
        Assert.False(games[0].Ask(AlertController.LetsWindowClose));
        Assert.Contains("back: somebody new.", games[0].TextOf("OptionPanel(Clone)/content"));
        Assert.True(games[0].Ask(AlertController.LetsWindowClose));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_next_start_ends_a_battle_that_was_left_in_the_middle(bool losesConnection)
    {
        Player player = Player.AtHome(3, server);
        Bench game = player.PlayAboard();
        game.GoToBattle();
        game.Run(10);
        OvBattle battle = player.All<OvBattle>().Single();
        Assert.Equal(OutcomeType.Playing, battle.OutcomeType);
        // Whoever closes the window reads what that means, for others, too, and does it once more if they want to.
        game.Do(static () => Configuration.Deployment = Configuration.Deployment with { Guests = static _ => ["Maud"] });
        Assert.False(game.Ask(AlertController.LetsWindowClose));
        Assert.Matches("(?s)without you.*back: Maud", game.TextOf("OptionPanel(Clone)/content"));
        Assert.True(game.Ask(AlertController.LetsWindowClose));
        // Another question has taken that one's place: it isn't the answer to this.
        game.Do(static () => AlertController.ShowOptionPanel("", "", yesAction: (Action?)null));
        Assert.False(game.Ask(AlertController.LetsWindowClose));
        // Closes the question, which would otherwise lie over the fight.
        game.Press(Key.Escape);
        if (losesConnection)
        {
            // The fight goes on, but nobody hears how it ends.
            server.Stop();
            game.RunUntilShown("DisconnectionPanel(Clone)/panel");
            server.Restart();
            // The restarted server still has the battle, and as one without an end: nothing has
            // been booked in the meantime.
            Assert.Equal(OutcomeType.Playing, player.Get<OvBattle>(battle.BattleId).OutcomeType);
        }

        game = player.Start();
        Assert.Equal("BattleScene", game.Stage.Scenes.Active.Name);
        game.RunUntilShown("gameOverButton");
        game.Run(1);
        OvBattle ended = player.Get<OvBattle>(battle.BattleId);
        // Who wins is left open. The range just leaves out Playing, so the battle must have ended
        // in one way or another.
        Assert.InRange(ended.OutcomeType, OutcomeType.AttackerWon, OutcomeType.Draw);
        // What the game reported and what the server worked out have to agree, in the outcome and
        // in the last frame.
        Assert.Equal(ended.ClientOutcomeType, ended.ServerOutcomeType);
        Assert.Equal(ended.ClientEndFrame, ended.BattleEndFrame);
        (int, int, int, int) state = StateOf(player);
        game.Click("gameOverButton");
        game.RunUntilHome();

        game = player.Start();
        Assert.Equal("MainScene", game.Stage.Scenes.Active.Name);
        // The state was taken after the battle had been booked. If the second start booked it
        // again, trophies, fights or stores would differ.
        Assert.Equal(state, StateOf(player));
        Assert.Single(player.All<OvBattle>());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_was_commanded_while_nobody_heard_it_counts_all_the_same(bool closesGame)
    {
        Player player = Player.AtHome(3, server);
        // The files belong to the player and not to one game, so they are still there for the next
        // start.
        player.Data = new MemoryFiles();
        Bench game = player.PlayAboard();
        game.GoToBattle();
        game.Run(10);
        server.Stop();
        BattleFrameController frames = game.Stage.Find<BattleSceneController>()!.Frames!;
        RoomBattleEntity room = frames.attackingShipEntity!.battleRooms[0];
        // The server is already gone, so this command can't reach it now and has to be handed in
        // later.
        game.Do(() => frames.AddCommand(room, room, BattleCommandType.SetPower, 0, manual: true, updateServer: true));
        game.RunUntilShown("DisconnectionPanel(Clone)/panel");
        // What the first game has seen is kept from before the restart. It is compared below with
        // what is booked, also when another game has finished the battle.
        OutcomeType seen = frames.Outcome;
        server.Restart();

        // Either a new game takes over, or the old one finds the server again and its panel goes
        // away.
        if (closesGame) game = player.Start();
        else game.RunUntil(() => !game.IsShown("DisconnectionPanel(Clone)/panel"));
        game.RunUntilShown("gameOverButton");
        game.Run(1);
        OvBattle ended = player.All<OvBattle>().Single();
        Assert.Equal((seen, frames.EndFrame), (ended.OutcomeType, ended.BattleEndFrame));
        // The right outcome alone wouldn't prove that the command arrived, so it has to be in the
        // recording, too.
        Assert.Contains("SetPower", player.Get<Recording>(ended.BattleId).Commands);
    }

    /// <summary>Its end would be refused here, and whoever had read why would have thrown out their new game.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_fight_stands_still_once_its_captain_plays_on_another_device_and_ends_there(bool isOnFoot)
    {
        Player player = Player.AtHome(4, server).ReadyFor(EasyFight.Stamp);
        Bench left = isOnFoot ? EasyFight.Begin(player) : player.PlayAboard();
        if (isOnFoot) left.Click("autoBattleButton");
        else left.GoToBattle();
        left.Do(static () => PusherManager.Instance.SetupPusher());
        // The game must be listening before the captain comes back elsewhere, or it could miss the
        // news.
        left.Await(() => left.Ask(() => PusherManager.Instance.IsSubscribed(ChannelNames.OfUser(player.Id))));
        player.ComeBack();
        left.Await(() => left.IsShown("DisconnectionPanel(Clone)/panel"));
        // Long enough for a fight that still went on to reach its end and have it refused, which
        // would show the alert.
        left.Run(120);
        Assert.False(left.IsShown("AlertPanel(Clone)"));
        // The window closes without a question, because this game has no fight left to lose.
        Assert.True(left.Ask(AlertController.LetsWindowClose));
        if (isOnFoot) return;

        Bench game = player.Start();
        game.RunUntilShown("gameOverButton");
        game.Run(1);
        Assert.InRange(player.All<OvBattle>().Single().OutcomeType, OutcomeType.AttackerWon, OutcomeType.Draw);
    }

    [Fact]
    public void A_fight_waits_while_its_captain_reads_that_the_server_is_gone()
    {
        Bench game = Player.AtHome(3, server).PlayAboard();
        game.GoToBattle();
        game.Do(static () => HeartbeatManager.Instance.InitializeHeartbeat(false));
        game.Settle(1);
        server.Stop();
        // Asks for a heartbeat soon, so that the loss is noticed without waiting for the next
        // regular one.
        game.Do(static () => HeartbeatManager.Instance.BeatSoon());
        game.RunUntilShown("DisconnectionPanel(Clone)/panel");
        BattleFrameController frames = game.Stage.Find<BattleSceneController>()!.Frames!;
        (int frame, OutcomeType outcome) = (frames.currentFrame, frames.Outcome);
        game.Run(10);
        // Ten seconds have passed without a new frame, and the outcome from before them shows that
        // the fight had not simply ended.
        Assert.Equal((frame, OutcomeType.Playing), (frames.currentFrame, outcome));
        server.Restart();
        // Once the server is back the same fight goes on by itself.
        game.RunUntil(() => frames.currentFrame > frame);
        Assert.False(game.IsShown("DisconnectionPanel(Clone)/panel"));
    }

    [Fact]
    public void What_a_stray_ship_has_left_is_told_also_when_the_next_start_has_beaten_it()
    {
        Player player = Player.AtHome(10, server);
        AttackStray(player);
        Bench game = player.Start();
        game.RunUntilShown("waitingText");
        Assert.StartsWith("Waiting for you on the galaxy map: ", game.TextOf("waitingText"));
    }

    /// <summary>The stores are empty when it begins, and almost full when it ends.</summary>
    [Theory]
    [InlineData(10, 100, "+100")]
    [InlineData(1, -300, "300")]
    public void What_the_next_start_tells_of_a_battle_is_what_has_come_aboard_or_gone(int shipLevel, int change, string told)
    {
        Player player = Player.AtHome(shipLevel, server);
        // Emptied before the battle is created, and filled up to 100 below capacity after it has
        // been accepted, so the room left at the end is what limits the reward.
        player.Do(static own => own.Pay(new(CurrencyType.Mineral, own.Ship.TotalMinerals)));
        player.Change<OvBattle>(static battle =>
            (battle.AttackerWinRewardsString, battle.AttackerLoseRewardsString) = ("mineral:3000", "mineral:300"), AttackStray(player));
        player.Do(static own => own.Receive(new(CurrencyType.Mineral, own.Ship.MineralCapacity - 100), Rest.Lost));
        int before = StateOf(player).Minerals;
        Bench game = player.Start();
        game.RunUntilShown("gameOverButton");
        game.Run(3);
        Assert.Equal((change, told), (StateOf(player).Minerals - before,
            game.Stage.FindAll<VictoryRewardsGenericItem>().First(static cell => cell.Object.IsShown).quantityText.Value));
    }

    /// <summary>The battle's id.</summary>
    private static int AttackStray(Player player)
    {
        // Sets up a battle through requests alone, with no game running, so that the next start
        // finds it accepted and unfinished. Single below means that the player must not have had a
        // battle before.
        OvSystemMarker stray = player.Save(new OvSystemMarker
        {
            MarkerType = MarkerType.NPCShip,
            ShipIds = [291],
            RewardString = "ridudiv:3",
            DestinationStarSystemId = 1,
            ExpiryDate = player.Now.AddDays(1),
        });
        player.Ask("/BattleService/CreateBattleFromMarker", ("starSystemMarkerId", stray.StarSystemMarkerId));
        int battle = player.All<OvBattle>().Single().BattleId;
        player.Ask("/BattleService/AcceptBattle4", ("battleId", battle));
        return battle;
    }

    /// <summary>
    /// The totals that booking a battle can change. Wins and losses are added up, so a fight
    /// counted twice shows whichever way it went.
    /// </summary>
    private static (int Trophies, int Fights, int Minerals, int Gas) StateOf(Player player)
    {
        OvUser user = player.Get<OvUser>();
        return player.See(own => (user.Trophy, user.PVPAttackWins + user.PVPAttackLosses, own.Ship.TotalMinerals, own.Ship.TotalGas));
    }
}
