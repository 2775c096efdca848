using Orvane.Game.Battle.Crew;
using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Effects;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Scene.Results;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Battle.Simulation;
using Orvane.Game.Tests.Home.Scene;
using Orvane.LocalServer;
using Player = Orvane.Headless.Player;

namespace Orvane.Game.Tests.Battle.Scene;

/// <summary>Battles that nobody fights by hand.</summary>
public sealed class WatchedBattleTests
{
    [Fact]
    public void An_old_battle_is_watched_at_any_speed_from_any_frame_and_changes_nothing()
    {
        HomeVisit visit = new(shipLevel: 3);
        Bench game = visit.Game;
        // An opponent of the same size holds out long enough.
        visit.Player.Change<OvUser>(static user => user.Trophy = 340);
        game.GoToReplay();
        (int, int, int) before = FightsOf(visit.Player);
        BattleFrameController frames = Begin(game);
        // Small ships fight twice as fast, in old battles, too.
        Assert.Equal(2, frames.frameSizeModifier);
        game.Click("replaySpeedUpButton");
        int usual = FramesIn(2);
        game.Click("replaySpeedUpButton");
        Assert.InRange(FramesIn(2), usual * 2.9, usual * 3.1);

        game.Click("replayPauseResumeButton");
        Assert.Equal(0, FramesIn(1));
        game.Click("replayStepButton");
        Assert.Equal(0, FramesIn(1));
        game.Click("replayPauseResumeButton");
        Assert.InRange(FramesIn(1), 100, 140);

        // Anew, from a later moment: it is the same battle.
        const int later = 1000;
        frames.RunTo(later);
        ulong state = frames.State.Value;
        game.Do(() => BattleSceneController.Instance!.RestartReplay(later));
        frames = Begin(game, frames);
        Assert.InRange(frames.currentFrame, later, later + 200);
        game.Do(() => BattleSceneController.Instance!.RestartReplay(0));
        frames = Begin(game, frames);
        Assert.InRange(frames.currentFrame, 1, 200);
        frames.RunTo(later);
        Assert.Equal(state, frames.State.Value);

        game.Click("escapeButton");
        game.RunUntilHome();
        Assert.Equal(before, FightsOf(visit.Player));

        int FramesIn(float seconds)
        {
            int first = frames.currentFrame;
            game.Run(seconds);
            return frames.currentFrame - first;
        }
    }

    /// <param name="isShared">By the captain who was attacked: it is seen from their side.</param>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_watches_an_old_battle_of_theirs_reads_what_has_decided_it(bool isShared)
    {
        HomeVisit visit = new(shipLevel: 3);
        visit.Game.GoToReplay();
        if (isShared)
        {
            visit.Do(static () => BattleManager.Plan = BattleManager.Plan with
            {
                replayViewerUserId = BattleManager.Instance.currentBattle!.DefendingUserId,
            });
            visit.Game.Show("BattleScene");
        }
        BattleFrameController frames = Begin(visit.Game);
        while (frames.battleRunning) frames.RunTo(frames.currentFrame + 400);
        visit.Game.RunUntil(() => visit.Game.IsShown("gameOverButton"));
        string end = visit.Game.TextOf("messageText");
        Assert.Equal(frames.Outcome is OutcomeType.AttackerWon or OutcomeType.DefenderWon,
            end == visit.Ask(() => FightCause.Of(BattleManager.Instance.currentBattleReport, My.Ship.ShipId,
                hasWon: frames.Outcome == OutcomeType.AttackerWon)));

        // Below the banner stand those whose end it is.
        BattleEnd shown = visit.Game.Stage.Find<ResultPanel>()!.Subject;
        Assert.Equal([visit.Ask(static () => My.Ship.ShipId)],
            shown.Survivors.Concat(shown.Fallen).Select(static member => member.ShipId).Distinct());

        // It can be watched once more from there.
        visit.Game.Click("replayRestartButton");
        BattleFrameController again = Begin(visit.Game, frames);
        Assert.NotSame(frames, again);
        Assert.True(again.battleRunning);
        Assert.False(visit.Game.IsShown("gameOverButton"));
    }

    [Theory]
    [InlineData(false, "The escape failed, and the fight was lost with it.")]
    [InlineData(true, "They tried to escape, and lost the fight with it.")]
    public void Whoever_has_won_by_a_failed_escape_reads_that_it_was_not_theirs(bool isDefender, string cause)
    {
        // Without a bridge nobody gets away.
        HomeVisit visit = new(shipLevel: 3, prepare: static player => player.Do(static own =>
            own.Delete(own.All<OvMainRoom>().First(static room => room.RoomDesign!.RoomType == RoomType.Bridge))));
        visit.Game.GoToReplay();
        visit.Do(() =>
        {
            OvBattle battle = BattleManager.Instance.currentBattle!;
            battle.Commands = "<Commands><Command CommandType=\"Escape\" Frame=\"50\"/></Commands>";
            if (isDefender) My.Ship.ShipId = battle.DefendingShipId;
        });
        visit.Game.Show("BattleScene");
        visit.Game.RunUntilShown("gameOverButton");
        Assert.Equal(cause, visit.Game.TextOf("messageText"));
    }

    [Fact]
    public void Whoever_watches_chooses_rooms_of_both_ships_and_finds_them_by_their_crew()
    {
        Bench game = new HomeVisit(shipLevel: 3).Game;
        game.GoToReplay();
        Begin(game).replayPause = true;
        game.Run(1);
        BattleSceneController scene = game.Stage.Find<BattleSceneController>()!;
        BattleSceneUIManager display = game.Stage.Find<BattleSceneUIManager>()!;
        CharacterBattleEntity member = scene.defendingShipEntity!.characterEntities.OfType<CharacterBattleEntity>()
            .First(static member => member.CurrentRoom != null);
        RoomBattleEntity chosen = scene.defendingShipEntity.battleRooms.First(room =>
            room != member.CurrentRoom && room.NumberOfTargetingRooms == 0);
        game.Do(() => display.RoomMouseEvent(chosen));
        game.Run(0.1f);
        Assert.True(chosen.Figure!.roomTargetingOverlay!.Active);
        foreach (bool isDown in new[] { true, false })
        {
            game.Stage.Pointer.Set(scene.gameCamera.ToScreen(SceneBattleView.PlaceOf(member)), isDown);
            game.Run(0.05f);
        }
        Assert.Equal(member.CurrentRoom, display.currentSelectedRoomEntity);
    }

    [Fact]
    public void The_account_that_checks_battles_goes_from_one_to_the_next()
    {
        using RestartingServer server = new(judge: new BattleJudge());
        int[] battles = [.. Enumerable.Range(0, 2).Select(_ => FoughtBy(Player.AtHome(3, server)))];
        Player checker = Player.AtHome(3, server);
        checker.Change<OvUser>(static account => account.UserType = UserType.SyncUser);
        Bench game = checker.Start();
        game.RunUntil(() => battles.All(IsChecked));
        Assert.All(battles, battle => Assert.True(checker.See(own => own.World.Find<Verification>(battle)) is { Agrees: true }));

        bool IsChecked(int battle) => checker.See(own => own.World.Find<Verification>(battle)) != null;
    }

    /// <summary>What only the player's own battles change: others may attack meanwhile.</summary>
    private static (int Wins, int Losses, int Searches) FightsOf(Player player)
    {
        OvUser user = player.Get<OvUser>();
        return (user.PVPAttackWins, user.PVPAttackLosses, user.TotalBattleSearches);
    }

    private static int FoughtBy(Player player)
    {
        player.PlayAboard().GoToReplay();
        return player.All<OvBattle>().Single().BattleId;
    }

    private static BattleFrameController Begin(Bench game, BattleFrameController? before = null)
    {
        for (int i = 0; i < 20
            && !(game.Stage.Find<BattleSceneController>() is { allowInput: true, Frames: { } frames } && frames != before); i++)
            game.Run(1);
        return game.Stage.Find<BattleSceneController>()!.Frames!;
    }
}
