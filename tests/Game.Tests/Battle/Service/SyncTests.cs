using Orvane.Game.Battle.Service;
using Orvane.Game.Battle.Simulation;

namespace Orvane.Game.Tests.Battle.Service;

/// <summary>The account that checks battles, at work.</summary>
public sealed class SyncTests : IDisposable
{
    private const int Frame = 600;

    private readonly RestartingServer server = new(judge: new BattleJudge());
    private readonly List<Outcome> heard = [];

    public void Dispose() => server.Dispose();

    [Fact]
    public void A_battle_is_fought_again_compared_at_a_frame_and_reported()
    {
        Fought(Player.AtHome(3, server));
        Player checker = Player.AtHome(3, server);
        checker.Change<OvUser>(static account => account.UserType = UserType.SyncUser);
        Bench game = checker.PlayAboard();
        game.Do(() => BattleManager.Instance.GetUnsyncBattle(heard.Add));
        game.Settle();
        Assert.Equal("", heard[^1].Message);

        BattleSyncTestController sync = new();
        BattleFrameController fight = null!;
        game.Do(() =>
        {
            OvBattle battle = BattleManager.Instance.currentBattle!;
            BattleLookups lookups = new(Lookups.Current, battle);
            Lookups.Current = lookups;
            fight = BattleSetup.Prepare(battle, BattleRules.Of(battle), lookups.BeginReport);
            fight.StartBattle();
            fight.RunTo(Frame + 1);
        });
        Test();
        Assert.Equal((SyncStatus.Passed, null, false), (sync.syncStatus, sync.FirstDifference, fight.battlePause));

        game.Do(() => fight.attackingShipEntity!.Hp -= 500);
        Test();
        Assert.Equal((SyncStatus.Failed, BattleSyncEntity.Ship, SyncErrorType.HP, Frame, true),
            (sync.syncStatus, sync.FirstDifference!.Entity, sync.FirstDifference.Error, sync.errorFrame, fight.battlePause));

        game.Do(() =>
        {
            fight.attackingShipEntity!.Hp += 500;
            fight.UnpauseBattle();
            sync = new();
            fight.RunTo(int.MaxValue);
            sync.NotifyServerOfSyncTestCompletion(fight.Outcome, fight.EndFrame, 0, "", continueNextSyncBattle: false, syncFailed: false);
        });
        game.Settle();
        Assert.True(checker.See(owner => owner.World.Find<LocalServer.Verification>(fight.CurrentBattle!.BattleId))?.Agrees);
        game.Do(() => BattleManager.Instance.GetUnsyncBattle(heard.Add));
        game.Settle();
        Assert.Equal("All battles are checked.", heard[^1].Message);

        void Test()
        {
            game.Do(() =>
            {
                fight.battlePause = true;
                sync.SyncTestFrame(fight, Frame);
            });
            game.Settle();
        }
    }

    private void Fought(Player player)
    {
        Bench game = player.PlayAboard();
        game.Do(() => BattleManager.Instance.CreateBattle(heard.Add, 0, isTournamentMatch: false));
        game.Settle();
        game.Do(() => BattleManager.Instance.AcceptBattle(heard.Add, BattleManager.Instance.currentBattle!.BattleId, 0));
        game.Settle();
        game.Do(() =>
            BattleManager.Instance.FinaliseBattle(BattleManager.Instance.currentBattle!, 0, "", null,
                evaluateBattleReport: false, heard.Add));
        game.Settle();
        Assert.All(heard, ended => Assert.Equal("", ended.Message));
    }
}
