using Orvane.Game.Battle.Service;
using Orvane.Model.Rules.Battle;

namespace Orvane.Game.Tests.Battle.Service;

public sealed class JudgeTests
{
    [Theory]
    [InlineData(1)]
    [InlineData(10)]
    public void The_server_ends_a_battle_as_the_players_own_computer_does_whatever_that_one_tells(int level)
    {
        using RestartingServer server = new(judge: new BattleJudge());
        Player player = Player.AtHome(level, server);
        Bench game = player.PlayAboard();
        List<Outcome> heard = [];
        OvBattle battle = null!;
        game.Do(() => BattleManager.Instance.CreateBattle(heard.Add, 0, isTournamentMatch: false));
        game.Settle();
        game.Do(() => BattleManager.Instance.AcceptBattle(heard.Add, BattleManager.Instance.currentBattle!.BattleId, 0));
        game.Settle();
        BattleVerdict own = null!;
        game.Do(() =>
        {
            battle = BattleManager.Instance.currentBattle!;
            string before = battle.Serialize();
            own = new BattleJudge().Judge(battle);
            Assert.Equal(before, battle.Serialize());
            Assert.Equal((own.Outcome, own.EndFrame), (own.Report!.battleOutcome, own.Report.lastFrame));
        });
        game.Do(() =>
        {
            battle.OutcomeType = own.Outcome == OutcomeType.AttackerWon ? OutcomeType.DefenderWon : OutcomeType.AttackerWon;
            BattleManager.Instance.FinaliseBattle(battle, 1, "", null, evaluateBattleReport: false, heard.Add);
        });
        game.Settle();
        Assert.All(heard, ended => Assert.Equal("", ended.Message));
        OvBattle ended = player.Get<OvBattle>(battle.BattleId);
        Assert.Equal((own.Outcome, own.EndFrame, own.AttackingHp), (ended.OutcomeType, ended.BattleEndFrame, player.Get<OvShip>().Hp));
        Assert.True(own.EndFrame > 40);
    }

    [Fact]
    public void Somebody_can_look_at_any_frame_of_a_battle()
    {
        Fights fights = new(LocalServer.DesignTables.Shipped);
        OvBattle battle = fights.Draw(3, 5);
        fights.Begin(battle);
        IReadOnlyList<OvObject> records = new BattleJudge().StateAt(fights.Draw(3, 5), 600);
        OvBattleShip[] ships = [.. records.OfType<OvBattleShip>()];
        Assert.Equal([battle.AttackingShipId, battle.DefendingShipId], ships.Select(ship => ship.ShipId));
        Assert.All(ships, ship => Assert.Contains(ship.OvBattleRooms, room => room.SystemPower > 0 && room.Progress > 0));
        Assert.NotEqual(string.Concat(records.Select(record => record.Serialize())),
            string.Concat(new BattleJudge().StateAt(fights.Draw(3, 5), 601).Select(record => record.Serialize())));
    }
}
