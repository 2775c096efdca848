using Orvane.Game.Battle.Scene;
using Orvane.Game.Battle.Scene.Hud;
using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Ship.Rooms;
using Orvane.Game.Home.Scene;
using Orvane.Game.Tests.Home.Scene;
using Orvane.Headless;
using Orvane.Model.Records.Battle;
using Orvane.Model.Rules.Battle;
using Orvane.Model.Shared.Enums;
using Orvane.Model.Shared.Wire;

namespace Orvane.Game.Tests.Battle.Scene;

public sealed class BattleSceneTests
{
    [Fact]
    public void From_home_a_player_finds_an_opponent_fights_to_the_end_and_comes_home_with_what_the_server_has_booked()
    {
        HomeVisit visit = new(shipLevel: 3);
        Bench game = visit.Game;
        game.Click("galaxyButton");
        game.Run(2);
        game.Click("pvpButton");
        game.Run(1);
        game.Click("okButton"); // the hull isn't whole yet
        game.Settle();
        game.Run(1);
        game.Click("okButton");
        game.Settle();
        for (int i = 0; i < 20 && game.Stage.Find<BattleSceneController>() is not { allowInput: true }; i++) game.Run(1);
        BattleSceneController scene = game.Stage.Find<BattleSceneController>()!;
        Assert.True(scene.allowInput);
        OvBattle battle = visit.Ask(() => BattleManager.Instance.currentBattle!);

        BattleSceneUIManager display = game.Stage.Find<BattleSceneUIManager>()!;
        WeaponRoomEntity weapon = scene.attackingShipEntity!.roomEntities.OfType<WeaponRoomEntity>().First();
        RoomBattleEntity target = scene.defendingShipEntity!.roomEntities.OfType<RoomBattleEntity>().First(room => room.RoomDesign!.RoomType == RoomType.Reactor);
        visit.Ask(() => { display.AimButtonClicked(weapon); return display.Aim(target); });
        Assert.Equal((BattleCommandType.SetTarget, weapon, target), scene.Frames!.allBattleCommands.Select(command => (command.CommandType, (WeaponRoomEntity)command.actor!, (RoomBattleEntity)command.target!)).Single());

        for (int i = 0; i < 240 && scene.Frames.Outcome == OutcomeType.Playing; i++) game.Run(1);
        Assert.NotEqual(OutcomeType.Playing, scene.Frames.Outcome);
        // Pictures and a player who looks on change nothing: whoever fights it again from its record sees the same.
        double hull = Math.Max(0, scene.attackingShipEntity.Hp) / 100;
        BattleVerdict verdict = visit.Ask(() =>
        {
            OvBattle record = battle.Copy();
            record.Commands = scene.Frames.ManualCommandsString;
            return new BattleJudge().Judge(record);
        });
        Assert.Equal((scene.Frames.Outcome, scene.Frames.EndFrame, hull), (verdict.Outcome, verdict.EndFrame, verdict.AttackingHp));
        game.Run(3);
        game.Click("homeButton");
        for (int i = 0; i < 20 && game.Stage.Find<MainSceneController>() is not { gameReady: true }; i++) game.Run(1);
        Assert.True(game.Stage.Find<MainSceneController>()!.gameReady);
        Assert.Equal(scene.Frames.Outcome, visit.Player.Get<OvBattle>(battle.BattleId).OutcomeType);
        Assert.DoesNotContain(game.Log, line => line.Level > LogLevel.Info);
    }
}
